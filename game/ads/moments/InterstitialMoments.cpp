#include "game/ads/moments/InterstitialMoments.h"

#include "base/events/SignalBus.h"
#include "base/ids/InterstitialPlacementName.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/ads/IAdsService.h"
#include "game/ads/IInterstitials.h"
#include "game/core/GameTime.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/flow/IInactiveStatusProvider.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <algorithm>
#include <functional>

namespace rooftop {

static std::array<Subscription, 3> OnAnyAd(IAdsService& ads, const std::function<void()>& listener)
{
	return {ads.OnRewardedShown.Subscribe(listener), ads.OnInterstitialShown.Subscribe(listener),
		ads.OnMRECShown.Subscribe(listener)};
}

// --- Every so many seconds

void ShowInterstitialEveryTimeIntervalController::Initialize()
{
	_interval = static_cast<float>(_configuration.InterstitialEveryTimeIntervalSeconds());
	_shown = OnAnyAd(_ads, [this] { _elapsed = 0; });
}

void ShowInterstitialEveryTimeIntervalController::Tick()
{
	if (_interval <= 0)
		return;
	_elapsed += FrameTime();
	if (_elapsed < _interval)
		return;
	_elapsed = 0;
	if (!_configuration.InterstitialEveryTimeOnlyAtFreePlay() || _freePlay.IsFreePlay().Value())
		_interstitials.Request(InterstitialPlacementName::EveryTimeInterval);
}

// --- The inactive player

void ShowInactiveInterstitialController::Tick()
{
	if (!_player.IsInactive().Value())
	{
		_elapsed = 0;
		return;
	}
	_elapsed += FrameTime();
	if (_elapsed <= static_cast<float>(_configuration.InactiveInterstitialIntervalSeconds()))
		return;
	_elapsed = 0;
	_interstitials.Request(InterstitialPlacementName::Inactive);
}

// --- Landing

void ShowInterstitialOnFreePlayLandingController::Initialize()
{
	_shown = OnAnyAd(_ads, [this] { _lastAd = FrameLoop::Current().Time().UnscaledTime(); });
	_spawn = _players.OnSpawnPlayer().Subscribe(
		[this](IUnit& player) { _landing = player.Events().Subscribe<UnitLandedSignal>([this] { Land(); }); });
}

void ShowInterstitialOnFreePlayLandingController::Land()
{
	const double played = FrameLoop::Current().Time().UnscaledTime() - std::max(_freePlay.LastFreePlayEnter(), _lastAd);
	const bool isPlayingLong = played >= _configuration.FreePlayLandingInterstitialInterval().TotalSeconds();
	if (_freePlay.IsFreePlay().Value() && isPlayingLong)
		_interstitials.Request(InterstitialPlacementName::OnFreePlayLanding);
}

// --- Another window

void ShowInterstitialOnScreenChangeController::Initialize()
{
	_change = _windows.CurrentViewChanged.Subscribe([this](const std::string& now, const std::string& before) {
		if (_configuration.CanShowInterstitialOnScreenChange(Text(now), Text(before)))
			_flows.Start(RequestInFreePlay());
	});
}

Flow<> ShowInterstitialOnScreenChangeController::RequestInFreePlay()
{
	co_await Frames(2); // while a window was on top, it wasn't free play
	if (_freePlay.IsFreePlay().Value())
		co_await _actions.Execute(TriggerableActionTriggerType::ScreenChange);
}

} // namespace rooftop
