import { expect, onTestFinished, test } from "vitest";
import { playGame } from "./playGame";

/** Machines that have much else to do show a battle slowly. */
const LONGEST = 1_200_000;
const LONGEST_STEP = 240_000;
/** The mark beneath what the adviser says: a tap, and he goes on. */
const GO_ON = "new_guide_talk_item/more";
/** The strip with the present task of the chapter, and what it offers. */
const TASK = "leftTopBar/new_task_tips";
const GO = `${TASK}/go_tip`;
const CLAIM = `${TASK}/reward_tip`;

test(
	"a newcomer follows the tutorial, wins his first fights and finishes the first chapter",
	async () => {
		const game = await playGame();
		onTestFinished(game.close);
		game.page.setDefaultTimeout(LONGEST_STEP);
		const tap = async (...nodes: readonly string[]) => {
			for (const node of nodes) await game.tap(node);
		};
		const claim = async (...tasks: readonly string[]) => {
			for (const task of tasks) {
				await game.place(`${TASK}/${task}`);
				await tap(CLAIM);
			}
		};
		const fight = () =>
			tap(
				GO,
				"pre_fight_ui/attack_btn",
				"battle_ui/result_btn",
				"battle_result_ui/sign_out_btn",
			);

		await tap(
			"btnAccept",
			"map_node/shu",
			"country_select/select",
			"enter_game_btn",
		);
		// Who leaves now finds his city again, and the adviser in it.
		await game.place("leftTopBar/task_btn");
		await game.page.reload();
		await tap("notice_ui/btnClose", "main_ui/start");

		await game.place("guide_enter_shu/icon");
		await tap("guide_enter_shu/mask", "guide_skip_panel/btnGo", GO_ON);
		await tap("map/Build_0", "level_up_btn", "level_up_btn");
		await tap("level_up_build_ui/btnClose", GO_ON);
		await tap("map/Build_6", "level_up_btn");
		await tap("level_up_build_ui/btnClose", GO_ON);
		await tap(
			"btnGeneral",
			"common_window_ui/装备",
			"common_window_ui/btnEquip",
		);
		await tap("common_window_ui/招募", "周仓", "btnRecruit");
		await tap(
			"common_window_ui/close_btn",
			"guide_img_panel/continueLb",
			GO_ON,
		);
		await tap("fightBtn", "campaign/101", "pre_fight_ui/attack_btn");
		await tap("battle_result_ui/sign_out_btn", GO_ON, GO_ON);
		await tap("guide_reward_panel_nor/btnReward", "common_reward_ui/bg");

		await claim("主城升至3级", "商铺升至2级", "招募武将至3名", "穿戴装备2件");
		await fight();
		await claim("涿郡连破2营");
		await tap(GO, "level_up_btn", "level_up_build_ui/btnClose");
		await claim("兵营升至2级");
		for (let foe = 3; foe <= 5; foe++) await fight();
		await tap("new_out_of_power_general/screen");
		await claim("涿郡破贼");
		await tap(GO, "level_up_btn", "level_up_btn", "level_up_btn");
		await tap("level_up_build_ui/btnClose");
		await claim("主城升至6级");
		// The third place of the formation has opened: the one who sat on the bench gets it.
		await tap(GO, "common_window_ui/布阵", "周仓", "common_window_ui/上阵");
		await tap("common_window_ui/close_btn");
		await claim("布阵3名武将", "第一章·初掌城");
		await game.place(`${TASK}/商铺升至4级`);
		expect(game.faults).toEqual([]);
	},
	LONGEST,
);
