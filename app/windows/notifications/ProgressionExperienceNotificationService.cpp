/*
 * Records each change of experience as a snapshot with the level before and after, and keeps it in
 * a queue until it may be shown. A gain that isn't deferred, or the start of free play, leads to a
 * signal without data. Whoever answers it fetches the snapshots through `TryDequeueSnapshot`,
 * oldest first. The features decide whether the signal for the battle pass or the one for
 * districts is sent.
 */
#include "app/windows/notifications/ProgressionExperienceNotificationService.h"

#include "app/windows/notifications/ProgressionProgressSnapshot.h"
#include "base/events/SignalBus.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/signals/NotificationSignals.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/progress/IProgressionCounterInfo.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void ProgressionExperienceNotificationService::Initialize()
{
	_listeners.push_back(_signals.Subscribe<DistrictProgressionExperienceChangedSignal>(
		[this](const DistrictProgressionExperienceChangedSignal& change) {
			auto snapshot = std::make_shared<DistrictProgressionProgressSnapshot>();
			snapshot->DistrictId = change.DistrictId;
			Keep(std::move(snapshot), _districts.GetProgression(change.DistrictId), change);
		}));
	_listeners.push_back(_signals.Subscribe<BattlePassExperienceChangedSignal>(
		[this](const BattlePassExperienceChangedSignal& change) {
			Keep(std::make_shared<BattlePassProgressSnapshot>(), _battlePass.Get(), change);
		}));
	// Brings out what gathered while the player was busy, deferred gains included.
	_listeners.push_back(_freePlay.IsFreePlay().Subscribe([this](bool isFreePlay) {
		if (isFreePlay)
			TryShowNotifications();
	}));
}

std::shared_ptr<const ProgressionProgressSnapshot> ProgressionExperienceNotificationService::TryDequeueSnapshot()
{
	if (_snapshotQueue.empty())
		return nullptr;
	auto snapshot = std::move(_snapshotQueue.front());
	_snapshotQueue.pop_front();
	return snapshot;
}

void ProgressionExperienceNotificationService::Keep(std::shared_ptr<ProgressionProgressSnapshot> snapshot,
	const Progression& progression, const ProgressionExperienceChangedSignal& change)
{
	// Both levels are worked out from the experience in the signal, not from the present state, so
	// a snapshot stays right when more gains follow. From 80 to 130 the difference is 50.
	snapshot->Before = progression.GetLevelInfo(change.OldExperience);
	snapshot->After = progression.GetLevelInfo(change.NewExperience);
	snapshot->ExperienceDifference = change.NewExperience - change.OldExperience;
	// Only the step from 0 to 1 counts as the unlocking. It is saved at once, so that the need for
	// the popup isn't lost if the game ends before the snapshot is shown.
	if (snapshot->Before.Level == 0 && snapshot->After.Level == 1)
	{
		_storage.Get().IsNeedShowProgressionPopup = true;
		_storage.Save();
	}
	// Queued before the attempt to show, so that this gain is among those fetched.
	_snapshotQueue.push_back(std::move(snapshot));
	// A deferred gain waits for the next one that isn't deferred, or for free play to begin again.
	// The counter is dereferenced unchecked, so the progression has to know its id.
	if (!progression.GetCounter(change.ProgressionCounterId)->Config().IsDeferredExperienceDisplay)
		TryShowNotifications();
}

void ProgressionExperienceNotificationService::TryShowNotifications()
{
	// Outside free play the snapshots simply stay in the queue; the subscription in `Initialize`
	// tries again.
	if (_snapshotQueue.empty() || !_freePlay.IsFreePlay().Value())
		return;
	if (_features.Get().IsBattlePassEnabled)
		_signals.Tell(ShowBattlePassExperienceNotificationSignal{});
	else
		_signals.Tell(ShowDistrictProgressionExperienceNotificationSignal{});
}

} // namespace rooftop
