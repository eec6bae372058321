/*
 * Builds the age notice, a popup whose height follows its text.
 */
import { settings } from "#config/settings";
import { RulesView } from "#core/common/RulesView";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";

const { ageRating } = settings;
/**
 * An empty ageRating drops the clause about age and keeps the full stop. It has to be an empty
 * string, as undefined would be printed as a word.
 */
const text = [
	`本游戏是一款以三国为背景的策略游戏${ageRating && `，适合年满${ageRating}周岁的用户使用`}。`,
	"游戏以历史人物与典故为题材，剧情为艺术创作，请勿与史实混淆。",
	"根据国家相关规定，玩家需要完成实名认证，未成年人的游戏时间受限。",
	"请理性消费，未成年人充值须经监护人同意。",
	"请合理安排时间，享受健康生活。",
].join("\n");

export default (
	<RulesView name="age_tip_ui">
		<Popup title="适龄提示" width={840}>
			<BodyText text={text} size={[740, 0]} overflow="grow" lineHeight={40} />
		</Popup>
	</RulesView>
);
