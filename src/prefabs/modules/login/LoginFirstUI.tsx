/*
 * Builds the first log-in screen, a column of phone, account and guest buttons above the social
 * ones. Three buttons of 64, a 90 row and three gaps of 24 take 354 of the column's 360, so
 * another entry needs a taller column.
 */
import { Layout } from "#engine/Layout";
import { GiltButton, PatinaButton } from "#look/buttons";
import { LoginScene } from "#look/scenery";
import { LoginFirstView } from "#modules/login/LoginFirstView";
import { Board, Content, SocialLogins } from "./parts";

export default (
	<LoginFirstView name="LoginFirstUI">
		<LoginScene />
		<Content>
			<Board title="登录">
				<Layout
					direction="column"
					size={[320, 360]}
					valign="middle"
					gap={24}
					y={-24}
				>
					<GiltButton name="btnPhone" text="手机登录" size={[320, 64]} />
					<PatinaButton name="btnAccount" text="账号登录" size={[320, 64]} />
					<PatinaButton name="btnGuest" text="游客登录" size={[320, 64]} />
					<SocialLogins />
				</Layout>
			</Board>
		</Content>
	</LoginFirstView>
);
