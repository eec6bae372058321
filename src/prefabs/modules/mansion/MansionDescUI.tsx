/*
 * Lists the mansion's rules, one string for each rule shown.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="府邸说明"
		rules={[
			"马厩于80级开放，可培养战马，提升全体武将的属性。",
			"红颜阁于160级开放，可寻访四方人物，结交红颜。",
			"与红颜情意渐深，便可提亲；成婚后可前往内宅看望夫人。",
			"子女出生后学堂开放，可为子女择师，教养成才。",
		]}
	/>
);
