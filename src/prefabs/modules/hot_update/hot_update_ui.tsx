/*
 * Lays out the update board over the login scene: three facts about the versions and the size, a
 * progress bar, a note and two buttons. The labels are fixed here, while the values, the note and
 * the caption of btnGo are left for the view to set.
 */
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { LEFT, RIGHT } from "#look/places";
import { LoginScene } from "#look/scenery";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Well } from "#look/windows";
import { HotUpdateView } from "#modules/hot_update/HotUpdateView";
import { Board, Content } from "../login/parts";

/**
 * The name goes to the value, not to the group, so the view looks up the text that changes
 * directly.
 */
const Fact = (props: { name: string; label: string; y: number }) => (
	<Group y={props.y}>
		<NoteText text={props.label} fontSize={20} anchor={LEFT} x={-164} />
		<ValueText name={props.name} anchor={RIGHT} x={164} />
	</Group>
);

/**
 * The two buttons of 180 and the gap of 10 fill the row's 370, the same width as the well and the
 * bar.
 */
export default (
	<HotUpdateView name="hot_update_ui">
		<LoginScene />
		<Content>
			<Board title="版本更新" size={[436, 440]}>
				<Well size={[370, 140]} y={66}>
					<Fact name="current" label="当前版本" y={42} />
					<Fact name="newest" label="最新版本" y={0} />
					<Fact name="size" label="更新大小" y={-42} />
				</Well>
				<Bar name="progress" metal="blue" text="" size={[370, 24]} y={-36} />
				<ListText name="note" y={-80} />
				<Layout size={[370, 60]} gap={10} align="center" y={-152}>
					<PatinaButton name="btnLater" text="暂不更新" size={[180, 60]} />
					<GiltButton name="btnGo" size={[180, 60]} />
				</Layout>
			</Board>
		</Content>
	</HotUpdateView>
);
