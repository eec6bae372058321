import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { LongPress } from "#engine/LongPress";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { colors, ListText, NoteText, ValueText } from "#look/texts";
import { Amount } from "#look/things";
import { PopupWindow, SectionTitle } from "#look/windows";
import { BuildingFunctions } from "#modules/main_city/BuildingFunctions";
import { BuildLevelUpView } from "#modules/main_city/BuildLevelUpView";
import { LevelConditions } from "#modules/main_city/LevelConditions";

const TEXT_WIDTH = 420;
const LEFT = -20;

export default (
	<BuildLevelUpView name="level_up_build_ui">
		<PopupWindow size={[880, 600]}>
			<Group name="stage" size={[344, 300]} x={-224} y={62}>
				<Sprite name="picture" />
				<Frame frame="picture_frame" size={[344, 300]} />
				<Frame frame="plate" size={[116, 34]} y={-126} />
				<ValueText name="level" y={-126} fontSize={20} />
				<PatinaButton
					name="time_open_btn"
					size={[100, 40]}
					text="#50924#"
					x={110}
					y={118}
					active={false}
				/>
			</Group>

			<RichText
				name="desc"
				anchor={[0, 1]}
				x={LEFT}
				y={200}
				fontSize={22}
				maxWidth={TEXT_WIDTH}
			/>
			<RichText
				name="desc2"
				anchor={[0, 1]}
				x={LEFT}
				y={118}
				fontSize={20}
				color={colors.quiet}
				lineHeight={32}
				maxWidth={TEXT_WIDTH}
			/>
			<LevelConditions
				name="conditions"
				size={[TEXT_WIDTH, 140]}
				x={LEFT + TEXT_WIDTH / 2}
				y={50}
				active={false}
			>
				<SectionTitle title="#18008#" size={[TEXT_WIDTH, 34]} y={52} />
				<Layout name="rows" direction="column" size={[TEXT_WIDTH, 96]} y={-16}>
					<Group name="campaign" size={[TEXT_WIDTH, 46]}>
						<ListText name="text" anchor={[0, 0.5]} x={-176} />
						<Frame
							name="check_task_icon"
							frame="check_on"
							size={[26, 26]}
							x={-196}
						/>
						<PatinaButton
							name="to_campaign_btn"
							size={[88, 40]}
							text="#18137#"
							x={164}
						/>
					</Group>
					<Group name="building" size={[TEXT_WIDTH, 46]}>
						<ListText name="text" anchor={[0, 0.5]} x={-176} />
						<Frame
							name="check_mark_icon"
							frame="check_on"
							size={[26, 26]}
							x={-196}
						/>
					</Group>
				</Layout>
			</LevelConditions>

			<ListText name="time" x={296} y={-120} />
			<Amount name="cost" picture="images/common/icon/res_1" x={270} y={-154} />

			<Layout
				name="functions"
				size={[560, 110]}
				anchor={[0, 0.5]}
				x={-402}
				y={-196}
				gap={6}
				with={[<BuildingFunctions />]}
			>
				{[1, 2, 3, 4, 5, 6].map((place) => (
					<Button name={`func_btn_${place}`} size={[86, 110]}>
						<Sprite name="picture" y={12} />
						<NoteText name="text" y={-44} color={colors.body} />
					</Button>
				))}
			</Layout>
		</PopupWindow>
		<GiltButton
			name="level_up_btn"
			text="#2#"
			x={296}
			y={-206}
			with={[<LongPress />]}
		/>
	</BuildLevelUpView>
);
