/*
 * Lays a title and a menu of five medals over the map of formations. The medals differ in name,
 * label, icon and hue alone; their places come from the menu.
 */
import { EightTroopsMapUIView } from "#modules/eight_troops/EightTroopsMapUIView";
import { SceneBody, SceneMedal, SceneMenu } from "../common/fightScene";

export default (
	<EightTroopsMapUIView name="eight_troops_map_ui_view">
		<SceneBody title="破阵">
			<SceneMenu>
				<SceneMedal name="reward" text="奖励" icon="chest" hue="ochre" />
				<SceneMedal name="reset" text="重置" icon="hourglass" hue="blue" />
				<SceneMedal name="notice" text="攻略" icon="book" hue="green" />
				<SceneMedal name="explain" text="规则" icon="scroll" hue="purple" />
				<SceneMedal name="chat" text="聊天" icon="chat" hue="blue" />
			</SceneMenu>
		</SceneBody>
	</EightTroopsMapUIView>
);
