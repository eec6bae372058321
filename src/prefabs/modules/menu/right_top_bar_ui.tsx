/*
 * Builds the grid of activity buttons in the upper right corner, with an arrow at either side. A
 * table gives each button its look, and the grid is made by walking that table, so a new button
 * needs only an entry there. Every medal starts inactive, as does its red point, and takes up its
 * place once it is switched on.
 */
import { Fingertip } from "#core/look/Fingertip";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { CountText } from "#look/texts";
import type { MedalHue } from "#look/things";
import type { ActivityButtonName } from "#modules/menu/activityButtons";
import { RightTopBarView } from "#modules/menu/RightTopBarView";
import { MenuMedal } from "./parts";

/** Hue, sign and text of each button, in the order of the grid. */
const buttons: Readonly<
	Record<ActivityButtonName, readonly [MedalHue, string, string]>
> = {
	btnLogin: ["cinnabar", "gift", "登录礼"],
	btnActive: ["green", "flame", "活跃"],
	btnOffline: ["purple", "moon", "离线"],
	btnAssistant: ["green", "steward", "管家"],
	btnDaily: ["blue", "daily", "日常"],
	btnActivity: ["ochre", "drum", "精彩"],
	btnArena: ["ochre", "arena", "竞技"],
	btnKing: ["purple", "crown", "争王"],
	btnLargress: ["ochre", "seal", "恩赏"],
	cropsGift: ["purple", "banner", "团礼"],
	btnCompetition: ["cinnabar", "tiger", "争霸"],
	btnCompetitionKuafu: ["cinnabar", "dragon", "跨服"],
	btnColorfulActivity: ["cinnabar", "festival", "盛典"],
	btnRedBag: ["cinnabar", "pouch", "红包"],
	btnSignIn: ["blue", "sun", "签到"],
	btnSevenDayReward: ["green", "chest", "新人礼"],
	btnEmperorEdict: ["purple", "edict", "战令"],
	btnSkillCopy: ["blue", "books", "古卷"],
	btnNewWorld: ["ochre", "wall", "守城赏"],
	btnEightMatrix: ["purple", "maze", "八阵图"],
	btnEightTroops: ["cinnabar", "troops", "破阵"],
	btnSupremacy: ["purple", "famous", "霸业"],
	btnOnline: ["purple", "online", "在线"],
	btnCorpBattle: ["cinnabar", "sword-clash", "团战"],
	btnRechargeGift: ["ochre", "ingot", "首充"],
	btnVipReward: ["ochre", "treasure", "贵宾礼"],
	btnCompensation: ["green", "coin", "补偿"],
	btnActiveCopy: ["blue", "sea", "寻珍"],
	btnFind: ["green", "search", "找回"],
	btnCollectReward: ["ochre", "star", "收藏礼"],
	btnInvestigate: ["blue", "brush", "问卷"],
	btnSevenLogin: ["cinnabar", "events", "七日礼"],
	btnVipUpgrade: ["ochre", "cap", "晋级"],
	btnBack: ["green", "return", "回归"],
	btnDouyin: ["clay", "megaphone", "录像"],
};

/**
 * The scale sits on the frame and not on the button, so -1 mirrors the picture while the area for
 * taps stays 64 by 80.
 */
const handle = (name: string, scale: number, x: number) => (
	<Button name={name} size={[64, 80]} x={x} y={-44}>
		<Frame frame="handle" scale={[scale, 1]} />
	</Button>
);

/**
 * `Object.entries` keeps the order in which the names are written, so moving a line in `buttons`
 * moves its medal; nine go to a row. Two names differ from the rest: `btnDouyin` calls its text
 * node `desc`, and `btnOnline` gets a countdown. With a face of 50 in a height of 76 the medal is
 * centred at y 10, so the countdown at -1 lies on its lower half, above the text at -24.
 */
export default (
	<RightTopBarView
		name="right_top_bar_ui"
		size={[0, 0]}
		with={[<Fingertip />, <Align right={8} top={62} />]}
	>
		{handle("arrow_left_btn", 1, -490)}
		{handle("arrow_right_btn", -1, -28)}
		<Group name="topMenuMask">
			<Layout
				name="gridLayout"
				anchor={[1, 1]}
				direction="grid"
				align="right"
				hug="both"
				columns={9}
			>
				{Object.entries(buttons).map(([name, [hue, sign, text]]) => (
					<MenuMedal
						name={name}
						hue={hue}
						sign={sign}
						face={50}
						size={[60, 76]}
						text={text}
						textName={name === "btnDouyin" ? "desc" : "text"}
						redPoint="red_point"
						active={false}
					>
						{name === "btnOnline" && (
							<CountText
								name="time_down"
								y={-1}
								color="#a6f5ae"
								fontSize={14}
							/>
						)}
					</MenuMedal>
				))}
			</Layout>
		</Group>
	</RightTopBarView>
);
