import { ConfirmRow } from "#core/look/ConfirmRow";
import { RichText } from "#engine/RichText";
import { colors } from "#look/texts";
import { Popup } from "#look/windows";
import { InheritNoticeView } from "#modules/store/inherit/InheritNoticeView";

const RULES = [
	"一、红色及以上品质的武将可以传承，子女与酒馆名士除外。",
	"二、继任武将须拥有专属武器，且尚未在麾下或招募名单中。",
	"三、继任武将从1级开始，接替原武将的装备与阵位，原武将离队。",
	"四、技能卡、魂印与专属武器材料按比例返还，其余材料全部返还。",
];

export default (
	<InheritNoticeView name="inherit_notice_view">
		<Popup title="传承说明" width={760} gap={24}>
			<RichText
				text={RULES.join("\n")}
				fontSize={22}
				lineHeight={40}
				color={colors.body}
				maxWidth={684}
			/>
			<ConfirmRow name="buttons" single />
		</Popup>
	</InheritNoticeView>
);
