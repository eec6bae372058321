/*
 * Lays out the main screen of the competition. A head with title, countdown and zone toggles
 * stands above a stage, and two rows of doors stand below it. The stage holds all five displays of
 * `displays.tsx` at once; they start hidden, so the screen changes its phase by switching them
 * instead of building new ones.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { LEFT } from "#look/places";
import { ValueText } from "#look/texts";
import { ScreenWindow } from "#look/windows";
import { CompetitionView } from "#modules/competition/CompetitionView";
import { ToolView } from "#modules/competition/ToolView";
import { Door, Doors, Ground } from "../contest/parts";
import { fightPair, player4, player8, schedule, signUp } from "./displays";

/**
 * Three of these and two gaps of 8 make the 496 of the toggle group.
 */
const ZONE_SIZE = [160, 46] as const;

/**
 * Both frames fill the toggle, and the label comes last so that it stays readable over either.
 */
const zone = (name: string) => (
	<Toggle name={name} size={ZONE_SIZE}>
		<Frame name="off" frame="tab_closed" size={ZONE_SIZE} />
		<Frame name="on" frame="tab_open" size={ZONE_SIZE} />
		<ValueText name="label" fontSize={20} />
	</Toggle>
);

/**
 * The title and the sign-up text share one place in the head, and the latter starts hidden. The
 * two rows of doors, 650 wide at -330 and 330, leave 10 between them and together span the stage's
 * 1310. The stage ends at -210 and the doors begin at -220, so neither can grow in height without
 * moving the other. `ToolView` sits on the second row alone.
 */
export default (
	<CompetitionView name="competition_view">
		<ScreenWindow title="争霸赛" goods={MONEY}>
			<Group name="head" y={302}>
				<Sprite name="picture" scale={0.85} x={-560} />
				<ValueText name="title" fontSize={26} anchor={LEFT} x={-450} />
				<ValueText
					name="sign_up"
					text="#80104#"
					fontSize={26}
					anchor={LEFT}
					x={-450}
					active={false}
				/>
				<ValueText name="count_down" color={colors.gain} x={-60} />
				<ToggleGroup
					name="zones"
					size={[496, 46]}
					x={400}
					y={-8}
					with={[<Layout gap={8} />]}
				>
					{["low", "mid", "high"].map(zone)}
				</ToggleGroup>
			</Group>
			<Ground name="stage" place="competition" size={[1310, 480]} y={30}>
				{[signUp, schedule, fightPair, player8, player4]}
			</Ground>
			<Doors name="bar" size={[650, 110]} x={-330} y={-275} gap={56}>
				<Door name="rule" text="#4886#" icon="scroll" hue="blue" />
				<Door name="schedule" text="#4887#" icon="events" hue="blue" />
				<Door name="report" text="#4888#" icon="battle" />
				<Door name="self_report" text="#4821#" icon="slips" />
				<Door name="cheer_report" text="#4833#" icon="drum" />
			</Doors>
			<Doors
				name="tools"
				size={[650, 110]}
				x={330}
				y={-275}
				gap={56}
				with={[<ToolView />]}
			>
				<Door name="save" text="保存阵容" icon="general" hue="green" />
				<Door name="own_pair" text="我的对决" icon="sword" />
				<Door name="cheered_pair" text="助威对决" icon="banner" />
				<Door name="exchange" text="兑换" icon="exchange" hue="ochre" />
				<Door name="heroes" text="英雄榜" icon="ranking" hue="purple" />
			</Doors>
		</ScreenWindow>
	</CompetitionView>
);
