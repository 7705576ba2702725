/*
 * Decides whether the player is in free play and records when that began. Tick passes the result
 * of HasFreePlayStatus to SetFreePlay, while a mission restart sets it to false at once, until the
 * next Tick judges again.
 */
#include "game/flow/freeplay/FreePlayStatusProvider.h"

#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "game/flow/FreePlayStatusConfig.h"
#include "game/flow/ISceneService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "studio/DevLogs.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <algorithm>

namespace rooftop {

namespace {

// An empty list contains nothing: without FreePlayScenes there is no free play, while an empty
// list of exclusions excludes nothing.
template<class T>
bool Has(const List<T>& list, const T& item) { return std::ranges::find(list, item) != list.end(); }

} // namespace

void FreePlayStatusProvider::Initialize()
{
	_restart = _game.Subscribe<MissionRestartSignal>([this] { SetFreePlay(false); });
}

bool FreePlayStatusProvider::HasFreePlayStatus() const
{
	const IUnit* player = _players.Player();
	// The storage is checked here because its state is read below.
	if (!player || !player->IsActive() || player->State().DisableMovementInput() || !_storage.IsStateExists())
		return false;
	const std::shared_ptr<const IMissionInfo> mission = _missions.CurrentMissionInfo();
	// Either a current mission or an active side mission chain is needed. With the chain alone
	// there is no mission type to check.
	if (!mission && !_storage.Get().MissionChainState->IsSideMissionChainActive)
		return false;
	return Has(_config.FreePlayScenes, _scenes.CurrentSceneId())
		&& !(mission && Has(_config.NotFreePlayCampaignMissionTypes, mission->Type()))
		&& !player->State().Attributes().HasAny(_config.NotFreePlayUnitAttributes.Items())
		&& !Has(_config.NotFreePlayViews, _views.CurrentViewName());
}

void FreePlayStatusProvider::SetFreePlay(bool isFreePlay)
{
	// Only a change goes further, so the time of entry is that of the first frame in free play,
	// not the latest.
	if (isFreePlay == _isFreePlay.Value())
		return;
	DevLogs::Log(Format("FreePlay status changed to {0}", isFreePlay));
	_isFreePlay.Set(isFreePlay);
	if (isFreePlay)
		_lastFreePlayEnter = _time.UtcNow();
}

} // namespace rooftop
