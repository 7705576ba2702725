/*
 * Holds what the camera flow needs between signals: the services it drives and asks, two flags and
 * the subscriptions. It reacts to nothing until `Initialize` runs; from then on the handlers do
 * the work. They capture `this`, so the object must stay at its address while it is subscribed.
 */
#pragma once

#include "base/events/Subscription.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <array>
#include <memory>

namespace rooftop {

class IActiveSkill;
class ICameraDisabledScreenSetConfig;
class ICameraManager;
class ICharacterCameraConfiguration;
class ICurrentMissionInfoProvider;
class IPlayerProvider;
class IPopupProvider;
class ISpawnPointsProvider;
class IUnit;
class IViewNavigationTrackingService;
class SignalBus;
class UnitTransformFollower;
struct IndicatorsPopupViewModel;

// Which camera shows what happens between the hero's own moves: the login, the begin of a mission, its end.
class CameraController final : public INeedInitialize
{
public:
	// Stores references and does nothing else; each argument must outlive the controller.
	CameraController(SignalBus& game, ICameraManager& cameras, UnitTransformFollower& follower,
		const IPlayerProvider& players, const ISpawnPointsProvider& places, const ICurrentMissionInfoProvider& missions,
		const ICharacterCameraConfiguration& heroes, const ICameraDisabledScreenSetConfig& screens,
		IViewNavigationTrackingService& windows, IPopupProvider& popups)
		: _game(game), _cameras(cameras), _follower(follower), _players(players), _places(places), _missions(missions),
		  _heroes(heroes), _screens(screens), _windows(windows), _popups(popups) {}

	void Initialize() override;

private:
	void TurnCameraToMission();
	void PrepareCamera();
	void StartMission();
	void AimAtWinner();
	void ShowTarget(const IActiveSkill& skill);
	void TakeSettingsOf(const IUnit& player);
	void ChangeScreen(const std::string& screen);

	SignalBus& _game;
	ICameraManager& _cameras;
	UnitTransformFollower& _follower;
	const IPlayerProvider& _players;
	const ISpawnPointsProvider& _places;
	const ICurrentMissionInfoProvider& _missions;
	const ICharacterCameraConfiguration& _heroes;
	const ICameraDisabledScreenSetConfig& _screens;
	IViewNavigationTrackingService& _windows;
	IPopupProvider& _popups;
	// Empty until `Initialize`; `ChangeScreen` relies on it.
	std::shared_ptr<IndicatorsPopupViewModel> _indicators;
	bool _isRestartingLevel = false; // while this is true, the camera changes without a glide
	// The state last passed to the manager. False at the start means that the camera counts as
	// drawing until a screen says otherwise.
	bool _isCameraDisabled = false;
	// One slot for each subscription made in `Initialize`; a tenth would not fit until the size
	// grows.
	std::array<Subscription, 9> _subscriptions;
};

} // namespace rooftop
