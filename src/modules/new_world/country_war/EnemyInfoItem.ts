import type { EnemyTeam } from "#cache/NewWorld";
import { CountryFlag } from "#core/common/CountryFlag";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { FULL_LIFE } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { mayStrike } from "./attackChecks";

/** An enemy in the city, with the life that he has left. */
export class EnemyInfoItem extends ListItem<EnemyTeam> {
	override setData(enemy: EnemyTeam): void {
		const { node } = this;
		const attack = node.part("atk_btn", PushButton);
		node.part("country_icon", CountryFlag).country = enemy.country_id;
		node.part("title_name_txt", Label).text = enemy.name;
		node.part("level_txt", Label).text = `lv.${enemy.level}`;
		node.part("power_txt", Label).text =
			lang("dialog.ancientCity.text27") + enemy.power;
		node.part("legion_name_txt", Label).text =
			lang("newworld.tip.11") + enemy.legion_name;
		node.part("life", ProgressBar).progress = enemy.life / FULL_LIFE;
		node.part("life/label", Label).text =
			`${lang("newworld.countrywar.enemyinfo2")}${enemy.life}/${FULL_LIFE}`;
		attack.interactable = enemy.life > 0;
		attack.onClick(() => {
			if (mayStrike(enemy)) app.role.newWorld.reqAttack(enemy.index);
		});
	}
}
