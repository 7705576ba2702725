/*
 * Declares the service that is both the recorder of gains and the queue from which they are
 * fetched. Recording is driven by signals, and fetching by whoever answers the request for a
 * notification, so the two sides share nothing but the queue of snapshots.
 */
#pragma once

#include "app/windows/notifications/IProgressionExperienceNotificationQueue.h"
#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

#include <deque>
#include <vector>

namespace rooftop {

class IBattlePassProvider;
class IDistrictProgressionProvider;
class IFreePlayStatusProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class Progression;
class SignalBus;
struct ProgressionExperienceChangedSignal;

// Keeps each gain of experience until the player roams the city freely, and then asks for a notification of them.
class ProgressionExperienceNotificationService final : public IProgressionExperienceNotificationQueue, public IInitialize
{
public:
	ProgressionExperienceNotificationService(SignalBus& signals, const IDistrictProgressionProvider& districts,
		const IBattlePassProvider& battlePass, IGameStateStorage& storage, const IGameFeaturesConfiguration& features,
		const IFreePlayStatusProvider& freePlay)
		: _signals(signals), _districts(districts), _battlePass(battlePass), _storage(storage), _features(features),
		  _freePlay(freePlay) {}

	// Subscribes to the signals; gains from before this call aren't recorded.
	void Initialize() override;
	std::shared_ptr<const ProgressionProgressSnapshot> TryDequeueSnapshot() override;

private:
	// `progression` has to be the one that `change` is about, since it turns the experience into
	// levels and looks up the counter.
	void Keep(std::shared_ptr<ProgressionProgressSnapshot> snapshot, const Progression& progression,
		const ProgressionExperienceChangedSignal& change);
	// Does nothing while the queue is empty or the player is busy, so it may be called at any
	// time.
	void TryShowNotifications();

	SignalBus& _signals;
	const IDistrictProgressionProvider& _districts;
	const IBattlePassProvider& _battlePass;
	IGameStateStorage& _storage;
	const IGameFeaturesConfiguration& _features;
	const IFreePlayStatusProvider& _freePlay;
	// Oldest in front. A snapshot is filled in before it enters and is const from then on.
	std::deque<std::shared_ptr<const ProgressionProgressSnapshot>> _snapshotQueue;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
