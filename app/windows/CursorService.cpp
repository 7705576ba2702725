#include "app/windows/CursorService.h"

#include "app/testing/ICheatPanelService.h"
#include "engine/input/Input.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

namespace {

constexpr std::string_view BattleScreenViewName = "BattleScreenViewMediator";

} // namespace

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
	const std::string& view = _viewNavigationTrackingService.CurrentViewName();
	const bool isBattle = view == BattleScreenViewName;
	if (view == _lastViewName)
	{
		if (isBattle && Input::Current().WasPressed(Key::Escape))
			SetLockCursor(!Input::Current().IsCursorLocked);
		return;
	}
	if (isBattle || _viewNavigationTrackingService.PreviousViewName() == BattleScreenViewName)
		SetLockCursor(isBattle);
	_lastViewName = view;
}

void CursorService::OnCheatMenuVisibilityChanged(bool isVisible)
{
	if (!isVisible && _viewNavigationTrackingService.CurrentViewName() != BattleScreenViewName)
		SetLockCursor(false);
}

} // namespace rooftop
