/*
 * Locks and hides the cursor, or frees and shows it, as the current view changes. Tick does the
 * regular work, and the cheat menu's listener covers its closing outside battle.
 */
#include "app/windows/CursorService.h"

#include "app/testing/ICheatPanelService.h"
#include "engine/input/Input.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

void CursorService::SetLockCursor(bool state)
{
	Input::Current().IsCursorLocked = state;
	Input::Current().IsCursorVisible = !state;
}

void CursorService::Initialize()
{
	_cheatMenu = _cheatPanelService.VisibilityChanged.Subscribe(
		[this](bool isVisible) { OnCheatMenuVisibilityChanged(isVisible); });
}

void CursorService::Tick()
{
	const bool isBattle = _windows.IsCurrentViewBattleScreen();
	// The exchange stores the new value and returns the old, so entering or leaving battle acts
	// once. Escape counts only in later ticks.
	if (std::exchange(_wasBattle, isBattle) != isBattle)
		SetLockCursor(isBattle);
	else if (isBattle && Input::Current().WasPressed(Key::Escape))
		SetLockCursor(!Input::Current().IsCursorLocked);
}

void CursorService::OnCheatMenuVisibilityChanged(bool isVisible)
{
	if (!isVisible && !_windows.IsCurrentViewBattleScreen())
		SetLockCursor(false);
}

} // namespace rooftop
