/*
 * Plays the end of a chase: the hero turns on the car, jumps off and is dragged behind it while a
 * quick time event brakes it. StopCar goes through these steps in order, and Ride runs beside it,
 * moving him each frame towards _goal, which is kept in the car's own axes. The progress of the
 * event becomes the car's StopForce. Its end leads to Win or Lose, which stop StopCar and run
 * Succeed or Fail in its place. OnExit gives back what was taken from the hero, whichever way it
 * ended.
 */
#include "game/missions/chase/StopCarCinematicPhase.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/maths/Quaternion.h"
#include "engine/animation/HumanBone.h"
#include "engine/assets/ContentRule.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/city/CarByDistanceDestroyer.h"
#include "game/city/CarParts.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/core/GameTime.h"
#include "game/interactions/IQuickTimeEvent.h"
#include "game/interactions/QuickTimeEventConfiguration.h"
#include "game/missions/phases/AbstractPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/skills/IWebSpawner.h"
#include "game/units/AttackThreat.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

namespace {

class StopCarCinematicPhase final : public AbstractPhase
{
public:
	StopCarCinematicPhase(const StopCarCinematicPhaseConfig& config, IQuickTimeEventFactory& events,
		IMissionCarsRepository& cars, ICarTrafficService& traffic, IWebSpawner& webSpawner, const IPlayerProvider& players,
		SignalBus& signals)
		: AbstractPhase(config), _config(config), _events(events), _cars(cars), _traffic(traffic), _webSpawner(webSpawner),
		  _players(players), _signals(signals) {}

	float ImpactToProgress() const override { return 0; }

private:
	EventData GetPhaseDetails() const override { return {{"QTEButtonTaps", _qteButtonTaps}}; }

	void OnEnter() override
	{
		_qteButtonTaps = 0;
		_car = _cars.HidingFromChaseCar();
		// This hero is kept for the whole phase, even if the provider names another player later.
		// OnExit deals with both.
		if (IUnit* player = _players.Player())
			_hero = *player;
		_cinematic = Run(StopCar());
	}

	// The skill that brought him here takes back its changes in this frame.
	Flow<> StopCar()
	{
		co_await NextFrame();
		if (!_hero || !_car)
			co_return CompletePhase(false);
		TakeHero();
		co_await NextFrame();
		// His place is stored relative to the car, so that he follows its turns. If an unturned
		// car is at (10, 0, 5) and he is at (10, 2, 4), the place is (0, 2, -1).
		_place = _car->Body().Rotation().Inverse() * (_hero->Body().Position() - _car->Body().Position());
		// With the goal at his own place, Ride keeps him where he landed until the jump.
		_goal = _place;
		// Two opposite unit vectors are 2 apart, so the default of 0.3 seconds gives a speed of
		// about 6.7 a second. A duration of 0 is raised to 0.01, which avoids a division by zero
		// and gives 200.
		_turnSpeed = 2 / std::max(_config.SitOnCarDuration, 0.01f); // from behind to ahead in that time
		_ride = Run(Ride());
		co_await Seconds(_config.SitOnCarDuration);
		// The events that shoot the webs come from the jump animation, so the listener has to be
		// there before its trigger is started.
		WhileEntered(_hero->Animator().AnimationEvent().Subscribe([this](std::string_view event) { HearClip(event); }));
		_hero->Animator().ResetAllTriggers();
		co_await NextFrame();
		co_await StartTrigger(_hero, _config.JumpFromCarAnimation);
		// From now on Ride draws him to a point straight behind the car, at the height of its
		// origin. At 2 a second, a half turn would take about one second.
		_goal = {0, 0, -DragDistance};
		_turnSpeed = 2;
		StartEvent();
		co_await StartTrigger(_hero, _config.StopCarIdleAnimation);
	}

	void TakeHero()
	{
		// The two attributes are set directly and not through _changes, so TakeBack does not touch
		// them. OnExit has to remove CinematicPlaying itself.
		IUnitAttributesState& attributes = _hero->State().Attributes();
		attributes.TryApply(UnitAttribute::CinematicPlaying);
		attributes.TryRemove(UnitAttribute::SittingAttributes);
		_hero->Animator().ResetAllTriggers();
		_changes.UseLayer(*_hero, LayerName::OutOfStage);
		_changes.SetIsTrigger(*_hero);
		_changes.SetGravity(*_hero, false);
		_changes.DisableRootMotion(*_hero);
		_changes.DisableMovementInput(*_hero);
		_changes.DisableSkillInput(*_hero);
	}

	// The car takes him along, on its roof and then behind it.
	Flow<> Ride()
	{
		// Both are checked again after each frame, since the car or the hero may vanish during the
		// ride.
		for (; _hero && _car; co_await NextFrame())
		{
			constexpr float AtLeast = 6; // metres a second, also behind a car that stands
			const float step = FrameTime();
			const SceneObject& car = _car->Body();
			// The step grows with the speed of the car. In a frame of 0.02 seconds he moves up to
			// 0.4 metres at 20 metres a second, and up to 0.12 behind a car that stands.
			_place = MoveTowards(_place, _goal, std::max(_car->Velocity(), AtLeast) * step);
			_hero->Body().Transform().SetPosition(car.Position() + car.Rotation() * _place);
			_hero->Body().SetForward(MoveTowards(_hero->Body().Forward(), car.Forward(), _turnSpeed * step));
		}
	}

	void HearClip(std::string_view event)
	{
		// A car without this component gets no webs, and the rest of the cinematic goes on.
		const auto* doors = _car ? _car->Body().Find<CarWebShootTargetsComponent>() : nullptr;
		if (!doors)
			return;
		if (event == _config.WebSpawnLeftEvent)
			Shoot(HumanBone::LeftHand, *doors->LeftDoor);
		if (event == _config.WebSpawnRightEvent)
			Shoot(HumanBone::RightHand, *doors->RightDoor);
	}

	void Shoot(HumanBone hand, SceneObject& door)
	{
		SceneObject* from = _hero->Skin().GetBone(hand);
		if (!from)
			return;
		// Each web is kept, since RemoveWebs has to destroy it later.
		_webs.push_back(_webSpawner.Spawn());
		_webs.back()->Shoot(*from, door);
	}

	// --- The buttons

	void StartEvent()
	{
		_event = _events.Create(_config.StopCarQTE);
		// Read before subscribing, so that a first call with the unchanged value does not count as
		// a tap.
		_previousValue = _event->Progress().Value();
		_heard.push_back(_event->Progress().Subscribe([this](float progress) { Brake(progress); }));
		_heard.push_back(_event->OnComplete.Subscribe([this] { Win(); }));
		_heard.push_back(_event->OnFailed.Subscribe([this] { _config.EnableAutoQteComplete ? Win() : Lose(); }));
		_event->Start();
	}

	void Brake(float progress)
	{
		// A rise counts as a tap, a fall does not. Going from 0.2 to 0.3, 0.25 and 0.35 makes two
		// taps.
		if (progress > _previousValue)
			++_qteButtonTaps;
		_previousValue = progress;
		if (_car)
			_car->Status().StopForce = progress;
	}

	void StopEvent()
	{
		// The listeners go before the event is stopped, so that stopping it cannot lead to Win or
		// Lose. OnExit calls this too, perhaps before there is an event.
		_heard.clear();
		if (_event)
			_event->Stop();
	}

	void Win()
	{
		StopEvent();
		// The stopped cars, police included, stay in the street for now, and each gets a component
		// that is given the distance at which it goes.
		for (const Ref<ICar>& car : _cars.MissionCars())
			if (car)
				car->Body().Add<CarByDistanceDestroyer>().Initialize(DistanceToDestroy, _players, *car, _traffic, _cars);
		SetState(MissionState::CompleteWithSuccess);
		_cinematic.Stop();
		_cinematic = Run(Succeed());
	}

	Flow<> Succeed()
	{
		for (const Ref<ICar>& car : _cars.MissionCars())
			if (car)
				car->Status().IsWrecked = true;
		// Needed when EnableAutoQteComplete turns a failed event into a win: the progress may then
		// have ended at 0.4, and the car would be braked just in part.
		if (_car)
			_car->Status().StopForce = 1;
		_ride.Stop();
		if (_hero)
			co_await StartTrigger(_hero, _config.StopCarSuccessAnimation);
		CompletePhase();
	}

	void Lose()
	{
		StopEvent();
		SetState(MissionState::CompleteWithFail);
		_cinematic.Stop();
		_cinematic = Run(Fail());
	}

	Flow<> Fail()
	{
		// Without this the car would keep the last braking of the event and not drive off at full
		// speed.
		if (_car)
			_car->Status().StopForce = 0;
		_ride.Stop();
		// The webs go before the animation, or they would still tie him to the car that drives
		// away. After a success they stay until OnExit.
		RemoveWebs();
		if (_hero)
			co_await StartTrigger(_hero, _config.StopCarFailAnimation);
		_signals.Tell(AnalyticEventSignal{LevelPlayAction::Fail, ""});
		CompletePhase();
	}

	// --- However it ends

	void RemoveWebs()
	{
		for (const Ref<IWebRenderer>& web : std::exchange(_webs, {}))
			if (web)
				web->Destroy();
	}

	void OnExit() override
	{
		StopEvent();
		RemoveWebs();
		_changes.TakeBack();
		if (const IUnit* player = _players.Player()) // perhaps another, who was given the attributes of the last one
			player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
		if (!_hero)
			return;
		_hero->Animator().ResetAllTriggers();
		// Ends the cinematic state that ZipToChaseCarPhase told when his zip to the car began.
		_hero->Events().Tell(CinematicSetStateSignal{CinematicType::ChaseCarMission, false});
		_hero->Animator().AnimatorEvent("DisableCamera");
	}

	static constexpr float DistanceToDestroy = 90; // metres from the player at which cars that were stopped go
	static constexpr float DragDistance = 6;

	const StopCarCinematicPhaseConfig& _config;
	IQuickTimeEventFactory& _events;
	IMissionCarsRepository& _cars;
	ICarTrafficService& _traffic;
	IWebSpawner& _webSpawner;
	const IPlayerProvider& _players;
	SignalBus& _signals;
	Ref<ICar> _car;
	Ref<IUnit> _hero;
	UnitChanges _changes;
	Vector3 _place; // of the hero, as the car sees it
	Vector3 _goal;
	float _turnSpeed = 0;
	Task<> _cinematic;
	Task<> _ride;
	std::vector<Ref<IWebRenderer>> _webs;
	std::unique_ptr<IQuickTimeEvent> _event; // also when it is over, since its buttons fade out
	std::vector<Subscription> _heard;
	float _previousValue = 0;
	int _qteButtonTaps = 0;
};

} // namespace

// StartEvent passes StopCarQTE on without a check, so the rule below demands that the content
// names one.
DESCRIBE_DERIVED(StopCarCinematicPhaseConfig, IPhaseConfig, SitOnCarDuration, JumpFromCarAnimation, StopCarIdleAnimation,
	StopCarSuccessAnimation, StopCarFailAnimation, StopCarQTE, WebSpawnLeftEvent, WebSpawnRightEvent, EnableAutoQteComplete)
RULE(StopCarCinematicPhaseConfig, StopCarQTE, Needed())

std::shared_ptr<IPhase> StopCarCinematicPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<StopCarCinematicPhase>(*this);
}

} // namespace rooftop
