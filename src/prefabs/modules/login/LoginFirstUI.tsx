import { Layout } from "#engine/Layout";
import { GiltButton, PatinaButton } from "#look/buttons";
import { LoginScene } from "#look/scenery";
import { Medal } from "#look/things";
import { LoginFirstView } from "#modules/login/LoginFirstView";
import { Board, Content } from "./parts";

export default (
	<LoginFirstView name="LoginFirstUI">
		<LoginScene />
		<Content>
			<Board title="登录">
				<Layout
					name="ways"
					direction="column"
					size={[320, 340]}
					valign="middle"
					gap={20}
					y={-28}
				>
					<GiltButton name="btnPhone" text="手机登录" size={[320, 64]} />
					<PatinaButton name="btnAccount" text="账号登录" size={[320, 64]} />
					<PatinaButton name="btnGuest" text="游客登录" size={[320, 64]} />
					<Layout name="others" size={[320, 90]} gap={36} align="center">
						<Medal
							name="btnWX"
							picture="images/MenuIcon/conversation"
							text="微信"
							hue="green"
							size={[58, 58]}
						/>
						<Medal
							name="btnQQ"
							picture="images/MenuIcon/friend"
							text="QQ"
							hue="blue"
							size={[58, 58]}
						/>
						<Medal
							name="btnFacebook"
							picture="images/MenuIcon/friend"
							text="Facebook"
							hue="blue"
							size={[58, 58]}
						/>
					</Layout>
				</Layout>
			</Board>
		</Content>
	</LoginFirstView>
);
