import { colors } from "#core/look/colors";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { ScrollBar } from "#look/lists";
import { Popup, SectionTitle } from "#look/windows";
import { SacrificeDescUI } from "#modules/sacrifice/SacrificeDescUI";

const lines = (name: string) => (
	<RichText
		name={name}
		fontSize={22}
		lineHeight={36}
		color={colors.body}
		maxWidth={660}
	/>
);

export default (
	<SacrificeDescUI name="SacrificeDescUI">
		<Popup title="祭天大典" width={760}>
			<ScrollView name="scroll" size={[684, 500]}>
				<Layout
					name="content"
					size={[664, 0]}
					direction="column"
					align="left"
					hug="height"
					gap={10}
				>
					<SectionTitle name="rulesTitle" size={[660, 34]} />
					{lines("rules")}
					<SectionTitle name="rewardsTitle" size={[660, 34]} />
					{lines("rewards")}
				</Layout>
				<ScrollBar />
			</ScrollView>
		</Popup>
	</SacrificeDescUI>
);
