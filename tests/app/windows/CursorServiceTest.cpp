#include "app/testing/ICheatPanelService.h"
#include "app/windows/CursorService.h"
#include "base/Context.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

using namespace rooftop;

namespace {

struct Windows final : IViewNavigationTrackingService
{
	const std::string& CurrentViewName() const override { return Current; }
	const std::string& PreviousViewName() const override { return Previous; }

	std::string Current = "LoadingScreenViewMediator", Previous = "None";
};

struct CursorTest : testing::Test
{
	CursorTest() { Cursor.Initialize(); }

	bool IsLockedAt(std::string view)
	{
		Shown.Previous = std::exchange(Shown.Current, std::move(view));
		Cursor.Tick();
		return Input::Current().IsCursorLocked;
	}

	bool IsLockedAfterEscape()
	{
		Input::Current().Press(Key::Escape);
		FrameLoop::Current().RunFrame(0.02f);
		Cursor.Tick();
		Input::Current().Release(Key::Escape);
		return Input::Current().IsCursorLocked;
	}

	rooftop::Context Own;
	Windows Shown;
	ICheatPanelService Options;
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

	CursorService::SetLockCursor(true);
	EXPECT_TRUE(IsLockedAt("ShopPopupViewMediator")) << "windows in between leave it alone";
	Options.VisibilityChanged.Raise(false);
	EXPECT_FALSE(Input::Current().IsCursorLocked);
}
