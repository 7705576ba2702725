/*
 * Waits for a quiet moment, and plays the phone film where the hero stands. The two flows don't
 * call each other: Play waits for the battle screen itself, so it can also run without
 * WaitUntilFree. While the film plays, an empty screen replaces the battle screen and the hero
 * carries CinematicPlaying; both are undone afterwards.
 */
#include "game/flow/campaign/PhoneCall.h"

#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/EmptyScreenViewModel.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

static const GameObjectAssetId Film("timeline_phone");

Flow<> PhoneCall::WaitUntilFree()
{
	constexpr float TimeToBreathe = 5; // seconds
	// The five seconds must be unbroken: if a window opens after 4.9, the count falls to zero and
	// starts over.
	for (float free = 0; free < TimeToBreathe; free += FrameTime())
	{
		co_await NextUpdate();
		if (!_freePlay.IsFreePlay().Value() || !_shown.IsCurrentViewBattleScreen())
			free = 0;
	}
}

Flow<> PhoneCall::Play()
{
	co_await UpdatesUntil([this] { return _shown.IsCurrentViewBattleScreen(); });
	_navigator.Show<EmptyScreenViewModel>();
	_windows.GetPopup<ResourcesPopupViewModel>(true)->Hide.Execute();
	_cutscenes.PrepareCutscene(Film);
	const Ref<IUnit> player = _players.Player();
	if (player)
	{
		BringToLife(*player);
		PutOnGround(*player); // one who has just arrived sits high up
	}
	// The position is read after PutOnGround, so the film takes the height of the hero on the
	// ground. Without a hero it plays where it is.
	if (SceneObject* scene = _cutscenes.FindCutsceneObject(Film); scene && player)
		scene->SetPosition(player->Body().Position());
	if (player)
		player->State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
	co_await _cutscenes.PlayCutscene(Film);
	if (IUnit* now = _players.Player()) // another one, if he has put on a suit meanwhile
		now->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	_navigator.Show<BattleScreenViewModel>();
}

} // namespace rooftop
