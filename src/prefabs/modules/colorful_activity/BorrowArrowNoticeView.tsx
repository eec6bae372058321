/*
 * Shows the event's rules above the rewards for ranking. The `ranks` paragraph is left without
 * text for the view to fill.
 */
import { Paragraph, Rules } from "#look/rules";
import { Popup, SectionTitle } from "#look/windows";
import { BorrowArrowNoticeView } from "#modules/colorful_activity/BorrowArrowNoticeView";

/**
 * Each entry is a heading and its text, kept as a pair by `as const`.
 */
const RULES = [
	["出航", "点击一处云雾出航，每次消耗一次出航次数，次数每日重置。"],
	["积分", "借得的箭矢化为积分，超出草船载量的部分不计。"],
	["载量", "出航可获得经验，草船等级越高，载量越大。"],
	["占卜", "占卜可探明下一次出航时各处云雾中的箭矢。"],
	["截止", "活动最后一日停止出航，排名奖励以邮件发放。"],
] as const;

export default (
	<BorrowArrowNoticeView name="BorrowArrowNoticeView">
		<Popup title="草船借箭" width={760}>
			<Rules rules={RULES} />
			<SectionTitle title="排名奖励" size={[684, 34]} />
			<Paragraph name="ranks" />
		</Popup>
	</BorrowArrowNoticeView>
);
