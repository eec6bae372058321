/*
 * Lays out the daily recharge offer: a headline with an amount, the rewards, the progress and the
 * buttons to pay or collect. The amount is a row of blank sprites between two words, which the
 * view has to give their pictures.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { SceneText, WindowTitle } from "#look/texts";
import { EveryDayActivityView } from "#modules/colorful_activity/EveryDayActivityView";
import { Banner, namedCell, PANEL } from "../activity/parts";

/**
 * Six sprites limit the amount to six digits. The `beside` of the second button must stay equal to
 * the first one's name, `pay`.
 */
export default (
	<EveryDayActivityView size={PANEL}>
		<Banner picture="ui/activity/banner_37" />
		<Sprite path="ui/activity/daily_133" size={[1060, 480]} y={-90} />
		<Layout name="header" hug="both" gap={12} y={84}>
			<WindowTitle text="每日充值" fontSize={52} outline={3} />
			<Layout name="digits" hug="both">
				{[0, 1, 2, 3, 4, 5].map(() => (
					<Sprite size={[54, 90]} />
				))}
			</Layout>
			<WindowTitle text="元宝" fontSize={52} outline={3} />
		</Layout>
		<GoodsCells
			name="rewards"
			cell={namedCell}
			size={[900, 98]}
			y={-36}
			gap={40}
			align="center"
		/>
		<Bar name="progress" size={[520, 14]} y={-160} />
		<SceneText name="tips" fontSize={22} y={-190} />
		<Layout name="buttons" hug="both" gap={80} y={-266}>
			<GiltButton name="pay" text="前往充值" />
			<GiltButton name="get" with={[<ConfirmSide beside="pay" />]} />
		</Layout>
	</EveryDayActivityView>
);
