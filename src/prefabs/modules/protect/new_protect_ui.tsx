/*
 * Lays out the title tab under ProtectView. The left ground shows the current title between its
 * two neighbours, with a strip of ten pips below; the right panel lists progress, bonuses and the
 * daily salary. Small helpers build the repeated pieces, and their names and positions come from
 * their arguments. Hints, neighbours and some buttons start inactive, and the salary button starts
 * as not ready.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Stand, SunkFact } from "#look/facts";
import { LEFT } from "#look/places";
import { BodyText, NoteText, PopupTitle, SceneText } from "#look/texts";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { ProtectView } from "#modules/protect/ProtectView";
import { Glow, Ground } from "../contest/parts";

/**
 * The starting picture of both the large icon and the small hat, so the two agree before another
 * picture is set.
 */
const FIRST_HAT = "images/protect/ui_d_3019_00";

/**
 * Takes title out of the props because it belongs to the note, not to the frame. The rest is
 * spread last, so a caller can override the size or active; without that, a neighbour starts
 * hidden.
 */
const Neighbour = ({ title, ...props }: NodeProps & { title: string }) => (
	<Frame frame="card" size={[170, 200]} active={false} {...props}>
		<NoteText text={title} y={76} />
		<Stand cloth="silver" size={[154, 116]} y={2} />
		<Sprite name="icon" size={[96, 96]} y={4} />
		<Sprite name="name" scale={0.6} y={-76} />
	</Frame>
);

/**
 * Centres ten pips around zero: (i - 4.5) * 72 gives -324 for pip0 and 324 for pip9. Each is 64
 * wide, so 8 stays free between them. The 4.5 is half of the last index and must change with the
 * count.
 */
const pip = (i: number) => (
	<Group name={`pip${i}`} size={[64, 64]} x={(i - 4.5) * 72}>
		<Sprite name="picture" size={[52, 52]} />
		<Glow path="QT237" scale={0.8} />
	</Group>
);

/**
 * One left-aligned line of the bonus block; the callers step y by 36, from 84 down to -24.
 */
const line = (name: string, y: number) => (
	<BodyText name={name} anchor={LEFT} x={-196} y={y} />
);

/**
 * The ground spans -655 to 205 and the right panel 215 to 655, which leaves 10 between them. The
 * neighbours at -300 and 300 reach out to 385 on either side, the same edges as the 770 wide strip
 * of pips. In the right panel, per covers y -92 to -52 and the button in bottom -84 to -28, so
 * they overlap and per starts hidden.
 */
export default (
	<ProtectView name="new_protect_ui">
		<TabBody>
			<Ground name="middle" place="court" size={[860, 602]} x={-225}>
				<Frame frame="card" size={[340, 400]} y={60} />
				<Stand cloth="gold" size={[320, 244]} y={128} />
				<Button name="icon" size={[220, 220]} y={134}>
					<Sprite name="picture" path={FIRST_HAT} size={[180, 180]} y={10} />
					<Glow path="QT236" scale={1.5} />
					<SceneText
						name="hint"
						text="点击领取每周奖励"
						y={-94}
						active={false}
					/>
				</Button>
				<Sprite name="position" y={-30} />
				<Sprite name="class" y={-94} />
				<Neighbour name="previous" title="前一爵位" x={-300} y={40} />
				<Neighbour name="top" title="下一爵位" x={300} y={40} />
				<Frame name="pips" frame="card" size={[770, 84]} y={-220}>
					{Array.from({ length: 10 }, (_, i) => pip(i))}
				</Frame>
				<PatinaButton
					name="rule_btn"
					text="规则"
					size={[100, 40]}
					x={360}
					y={260}
					active={false}
				/>
			</Ground>
			<Panel name="right" size={[440, 602]} x={435}>
				<Button name="hat" size={[120, 120]} x={-140} y={220}>
					<Stand cloth="gold" size={[120, 120]} />
					<Sprite name="picture" path={FIRST_HAT} size={[100, 100]} />
					<Glow path="QT236" />
				</Button>
				<PopupTitle name="title" anchor={LEFT} x={-62} y={246} />
				<Bar name="progress" text="" size={[260, 24]} x={68} y={190} />
				<SectionTitle title="加成" size={[404, 34]} y={126} />
				{line("point", 84)}
				{line("rate", 48)}
				{line("damage", 12)}
				{line("week", -24)}
				<SunkFact
					name="per"
					title="护佑减伤"
					size={[396, 40]}
					y={-72}
					active={false}
				/>
				<Group name="bottom" y={-56}>
					<PatinaButton
						name="officer_explain"
						text="官职一览"
						size={[180, 56]}
					/>
				</Group>
				<SectionTitle title="每日俸禄" size={[404, 34]} y={-130} />
				<RichText name="salary" fontSize={20} color={colors.body} y={-180} />
				<GiltButton
					name="btn_salary"
					text="领取俸禄"
					y={-248}
					isReady={false}
				/>
			</Panel>
		</TabBody>
	</ProtectView>
);
