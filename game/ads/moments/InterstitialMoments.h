#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <array>

namespace rooftop {

class IAdConfiguration;
class IAdsService;
class IDateTimeProvider;
class IFreePlayStatusProvider;
class IInactiveStatusProvider;
class IInterstitials;
class IPlayerProvider;
class ITriggerableActionsQueueController;
class IUnit;
class IViewNavigationTrackingService;

// When interstitials are asked for besides the ends of missions.

// Asks for an ad after so many seconds without any.
class ShowInterstitialEveryTimeIntervalController final : public INeedInitialize, public ITick
{
public:
	ShowInterstitialEveryTimeIntervalController(IInterstitials& interstitials, IAdsService& ads,
		const IAdConfiguration& configuration, const IFreePlayStatusProvider& freePlay)
		: _interstitials(interstitials), _ads(ads), _configuration(configuration), _freePlay(freePlay) {}

	void Initialize() override;
	void Tick() override;

private:
	IInterstitials& _interstitials;
	IAdsService& _ads;
	const IAdConfiguration& _configuration;
	const IFreePlayStatusProvider& _freePlay;
	float _interval = 0; // 0 until the game is there
	float _elapsed = 0;
	std::array<Subscription, 3> _shown;
};

// Asks for an ad when the player has done nothing for so many seconds.
class ShowInactiveInterstitialController final : public ITick
{
public:
	ShowInactiveInterstitialController(
		IInterstitials& interstitials, const IAdConfiguration& configuration, const IInactiveStatusProvider& player)
		: _interstitials(interstitials), _configuration(configuration), _player(player) {}

	void Tick() override;

private:
	IInterstitials& _interstitials;
	const IAdConfiguration& _configuration;
	const IInactiveStatusProvider& _player;
	float _elapsed = 0;
};

// Asks for an ad whenever the hero lands after he has roamed the city for a while.
class ShowInterstitialOnFreePlayLandingController final : public INeedInitialize
{
public:
	ShowInterstitialOnFreePlayLandingController(IInterstitials& interstitials, const IPlayerProvider& players,
		const IFreePlayStatusProvider& freePlay, const IAdConfiguration& configuration, const IDateTimeProvider& clock)
		: _interstitials(interstitials), _players(players), _freePlay(freePlay), _configuration(configuration), _clock(clock) {}

	void Initialize() override;

private:
	void Land();

	IInterstitials& _interstitials;
	const IPlayerProvider& _players;
	const IFreePlayStatusProvider& _freePlay;
	const IAdConfiguration& _configuration;
	const IDateTimeProvider& _clock;
	Subscription _spawn;
	Subscription _landing;
};

// Asks for an ad when the player comes back from some windows.
class ShowInterstitialOnScreenChangeController final : public INeedInitialize
{
public:
	ShowInterstitialOnScreenChangeController(IViewNavigationTrackingService& windows, const IAdConfiguration& configuration,
		ITriggerableActionsQueueController& actions)
		: _windows(windows), _configuration(configuration), _actions(actions) {}

	void Initialize() override;

private:
	IViewNavigationTrackingService& _windows;
	const IAdConfiguration& _configuration;
	ITriggerableActionsQueueController& _actions;
	Subscription _change;
	Flows _flows;
};

} // namespace rooftop
