/*
 * Checks when the cursor is locked. The fixture tells a CursorService through the tracking service
 * which view is shown, and reads the answer from the input after a Tick. The last test runs the
 * whole game as a PC and waits for the lock to come.
 */
#include "app/windows/CursorService.h"
#include "app/testing/ICheatPanelService.h"
#include "base/Context.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/phone/DeviceStandIn.h"
#include "tests/app/GameRuns.h"
#include "ui/navigation/ViewNavigationTrackingService.h"

using namespace rooftop;

namespace {

struct HiddenOptions final : ICheatPanelService
{
	bool IsVisible() const override { return false; }
};

struct CursorTest : testing::Test
{
	CursorTest()
	{
		Shown.ShowView("LoadingScreenViewMediator");
		Cursor.Initialize();
	}

	bool IsLockedAt(const std::string& view)
	{
		Shown.ShowView(view);
		Cursor.Tick();
		return Input::Current().IsCursorLocked;
	}

	bool IsLockedAfterEscape()
	{
		Input::Current().Press(Key::Escape);
		// The frame runs while Escape is held, so the Tick after it can see the press; the release
		// lets the next call press it anew.
		FrameLoop::Current().RunFrame(0.02f);
		Cursor.Tick();
		Input::Current().Release(Key::Escape);
		return Input::Current().IsCursorLocked;
	}

	rooftop::Context Own;
	ViewNavigationTrackingService Shown;
	HiddenOptions Options;
	// Declared last because it is built from Shown and Options, which must exist before it.
	CursorService Cursor{Shown, Options};
};

} // namespace

TEST_F(CursorTest, IsLockedOnTheBattleScreenOnly)
{
	Input::Current();
	EXPECT_FALSE(IsLockedAt("SettingsPopupViewMediator"));
	EXPECT_TRUE(IsLockedAt("BattleScreenViewMediator"));
	EXPECT_FALSE(IsLockedAfterEscape());
	EXPECT_TRUE(IsLockedAfterEscape());
	Options.VisibilityChanged.Raise(false);
	EXPECT_TRUE(Input::Current().IsCursorLocked);
	EXPECT_FALSE(IsLockedAt("SettingsPopupViewMediator"));

	// Going from settings to the shop doesn't involve the battle screen, so it mustn't undo a lock
	// set by hand. The visibility event does apply the rule for the current view again.
	CursorService::SetLockCursor(true);
	EXPECT_TRUE(IsLockedAt("ShopPopupViewMediator")) << "windows in between leave it alone";
	Options.VisibilityChanged.Raise(false);
	EXPECT_FALSE(Input::Current().IsCursorLocked);
}

TEST_F(GameRuns, AMouseLooksAroundInTheFightsOfAPc)
{
	GameRun game{Folder};
	DeviceStandIn::Current().Told.SystemFeatures = {"com.google.android.play.feature.HPE_EXPERIENCE"};
	ASSERT_TRUE(game.Login());
	for (int second = 0; second < 30 && !Input::Current().IsCursorLocked; ++second)
		game.Engine.Frames(60);
	EXPECT_TRUE(Input::Current().IsCursorLocked);
}
