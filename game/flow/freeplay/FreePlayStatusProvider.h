/*
 * Offers the free play status as a property that others can read, together with the time of the
 * last entry. The status is worked out anew in each Tick from the services given to the
 * constructor, which are held by reference and so must outlive this object.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/flow/IFreePlayStatusProvider.h"

namespace rooftop {

class ICurrentMissionInfoProvider;
class IDateTimeProvider;
class IGameStateStorage;
class IPlayerProvider;
class ISceneService;
class IViewNavigationTrackingService;
class SignalBus;
struct FreePlayStatusConfig;

class FreePlayStatusProvider final : public IFreePlayStatusProvider, public IInitialize, public ITick
{
public:
	FreePlayStatusProvider(SignalBus& game, const IPlayerProvider& players, const ICurrentMissionInfoProvider& missions,
		const IViewNavigationTrackingService& views, const ISceneService& scenes, IGameStateStorage& storage,
		const FreePlayStatusConfig& config, const IDateTimeProvider& time)
		: _game(game), _players(players), _missions(missions), _views(views), _scenes(scenes), _storage(storage),
		  _config(config), _time(time) {}

	void Initialize() override;
	void Tick() override { SetFreePlay(HasFreePlayStatus()); }

	const Property<bool>& IsFreePlay() const override { return _isFreePlay; }
	DateTime LastFreePlayEnter() const override { return _lastFreePlayEnter; }

private:
	bool HasFreePlayStatus() const;
	void SetFreePlay(bool isFreePlay);

	SignalBus& _game;
	const IPlayerProvider& _players;
	const ICurrentMissionInfoProvider& _missions;
	const IViewNavigationTrackingService& _views;
	const ISceneService& _scenes;
	IGameStateStorage& _storage;
	const FreePlayStatusConfig& _config;
	const IDateTimeProvider& _time;
	Property<bool> _isFreePlay;
	// Stays as it is when free play ends, and is overwritten at the next entry.
	DateTime _lastFreePlayEnter;
	// Its handler uses this object. Being declared last, it is destroyed first, while the other
	// members still exist.
	Subscription _restart;
};

} // namespace rooftop
