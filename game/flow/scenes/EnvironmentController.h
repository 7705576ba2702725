/*
 * Declares the controller that ties scene services to the start, end and restart of missions. The
 * services are all references owned elsewhere; its own are just the subscriptions and the flow
 * that wakes a scene. Nothing is switched until Initialize has run and a signal arrives.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class ICarTrafficService;
class IDistrictManager;
class IDynamicObjectsService;
class IEnemiesCombatHighlighter;
class IInputManager;
class IPlayerInputActivator;
class IRateUsService;
class ISceneGridService;
class ISkillTutorialController;
class ITrafficLightService;
class IWebHandlesScanner;
class SignalBus;

// Switches on what the player needs in a mission, and off what he must not do between them.
class EnvironmentController final : public IInitialize
{
public:
	EnvironmentController(SignalBus& signals, IWebHandlesScanner& webs, IDistrictManager& districts, IInputManager& input,
		IPlayerInputActivator& playerInput, IRateUsService& rating, ICarTrafficService& cars, IDynamicObjectsService& things,
		ITrafficLightService& lights, ISceneGridService& grid, ISkillTutorialController& tutorials,
		IEnemiesCombatHighlighter& highlighter)
		: _signals(signals), _webs(webs), _districts(districts), _input(input), _playerInput(playerInput), _rating(rating),
		  _cars(cars), _things(things), _lights(lights), _grid(grid), _tutorials(tutorials), _highlighter(highlighter) {}

	void Initialize() override;

private:
	void StartMission();
	// By default the player is stopped as well; only a completed arena mission passes its own
	// answer.
	void EndMission(bool isPlayerStopped = true);
	void BeginAnew();
	// A flow, as it has to let an update pass between its steps.
	Flow<> WakeScene();

	SignalBus& _signals;
	IWebHandlesScanner& _webs;
	IDistrictManager& _districts;
	IInputManager& _input;
	IPlayerInputActivator& _playerInput;
	IRateUsService& _rating;
	ICarTrafficService& _cars;
	IDynamicObjectsService& _things;
	ITrafficLightService& _lights;
	ISceneGridService& _grid;
	ISkillTutorialController& _tutorials;
	IEnemiesCombatHighlighter& _highlighter;
	// One for each signal in Initialize; the size has to grow with that list.
	std::array<Subscription, 8> _subscriptions;
	Flows _flows;
};

} // namespace rooftop
