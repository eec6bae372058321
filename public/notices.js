// The game's own script can't tell that it did not come.
addEventListener(
	"error",
	({ target }) => {
		if (target.type === "module")
			document.getElementById("start-failed").hidden = false;
	},
	true,
);

// Its buttons work without the game.
addEventListener("click", ({ target }) => {
	const action = target.dataset?.action;
	if (action === "reload") location.reload();
	if (action === "close") target.closest(".notice").hidden = true;
});
