/*
 * Holds the mission phases in which the player talks to someone, and the functions that add them
 * to a mission. They differ in where the partner comes from: an object spawned beforehand, one put
 * in front of the player, an active enemy, or a companion spawned for the talk. Each phase starts
 * an interaction, waits for its end and completes with success. The AddTalk functions copy an
 * authored config and fill it in from the mission.
 */
#include "game/missions/phases/TalkPhases.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/maths/Quaternion.h"
#include "base/records/Copy.h"
#include "engine/assets/ContentRule.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IBeaconService.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/InteractionSignals.h"
#include "game/interactions/UnitInteractionController.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/AbstractPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

namespace {

// The object is there from preparation on, but its interaction stays off until the phase is
// entered. The talk begins at once if the player is within InteractionDistance by then, else when
// a signal says that he entered this object's zone.
class InteractUnitPhase final : public AbstractPhase
{
public:
	InteractUnitPhase(const InteractUnitPhaseConfig& config, IInteractableObjectsService& objects, SignalBus& signals,
		const IPlayerProvider& players, IBeaconService& beacons)
		: AbstractPhase(config), _config(config), _objects(objects), _signals(signals), _players(players), _beacons(beacons) {}

	float ImpactToProgress() const override { return 0; }

private:
	bool TrackDetails() const override { return false; }

	Flow<> OnPrepare() override
	{
		IInteractableObject& object = _objects.Spawn(_config.InteractableObjectConfig, IndicatorType::InteractableObject, false);
		_object = object;
		object.SetInteractionState(false);
		// A look target overrides the spawn place: the object takes over its position and
		// rotation, and becomes its child if it is a component.
		if (const Ref<SceneObject>& place = _config.ObjectActionLookTarget)
		{
			object.SetPositionAndRotation(place->Position(), place->Rotation());
			if (auto* component = dynamic_cast<Component*>(&object))
				component->Object().SetParent(place.Get());
		}
		// The idle flow is not awaited, so preparation does not wait for it to end.
		Forget(object.StartIdle());
		co_return;
	}

	void OnEnter() override
	{
		// The start mark goes off before the object's mark comes on. TurnOff names only the
		// indicator type and no place, so in the other order it could put out the new beacon.
		Mark(_config.MissionStartPoint, false);
		Mark(_config.InteractableObjectConfig.SpawnPointId, true);
		if (!_object)
			return CompletePhase(true); // the scene has gone, and the mission with it
		_object->SetInteractionState(true);
		const IUnit* player = _players.Player();
		if (player && Distance(player->Body().Position(), _object->Position()) <= _config.InteractionDistance)
			return Begin();
		WhileEntered(_signals.Subscribe<UnitEnterToInteractionZoneSignal>([this](const UnitEnterToInteractionZoneSignal& signal) {
			if (signal.InteractableObject == _object)
				Begin();
		}));
	}

	void Begin()
	{
		// The zone signal may come again during the talk, and only the first call may start it.
		if (!std::exchange(_isTalking, true))
			Run(Interact());
	}

	Flow<> Interact()
	{
		co_await _object->StartInteraction();
		CompletePhase(true);
	}

	// One mark leads to one place at a time.
	void Mark(SpawnPointId point, bool isOn)
	{
		if (isOn)
		{
			_signals.Tell(ShowMissionIndicatorSignal(point, _config.IndicatorType, _config.MissionFamily, _config.MissionType));
			_beacons.TurnOn(_config.IndicatorType, point);
		}
		else
		{
			_signals.Tell(HideMissionIndicatorSignal(point));
			_beacons.TurnOff(_config.IndicatorType);
		}
	}

	void OnExit() override
	{
		_isTalking = false;
		Mark(_config.InteractableObjectConfig.SpawnPointId, false);
		// After a success the mark returns to the mission's start if the config asks for it; after
		// a failure it stays off.
		if (_config.ShowMissionIndicator && State() == MissionState::CompleteWithSuccess)
			Mark(_config.MissionStartPoint, true);
		_objects.Destroy(_config.InteractableObjectConfig);
	}

	// The object was spawned in preparation, so it must also go if the phase was never entered.
	void OnClear() override { _objects.Destroy(_config.InteractableObjectConfig); }

	const InteractUnitPhaseConfig& _config;
	IInteractableObjectsService& _objects;
	SignalBus& _signals;
	const IPlayerProvider& _players;
	IBeaconService& _beacons;
	Ref<IInteractableObject> _object;
	bool _isTalking = false;
};

// The player's skills are off from entry to the end of the talk, also during the delay before the
// object appears. If he spawns again meanwhile, the new unit gets the attribute too.
class InteractionPhase final : public AbstractPhase
{
public:
	InteractionPhase(const InteractionPhaseConfig& config, const IPlayerProvider& players, IInteractableObjectsService& objects)
		: AbstractPhase(config), _config(config), _players(players), _objects(objects) {}

	float ImpactToProgress() const override { return 0; }

private:
	bool TrackDetails() const override { return false; }

	void OnEnter() override
	{
		WhileEntered(_players.OnSpawnPlayer().Subscribe([this] { DisableSkills(); }));
		DisableSkills();
		Run(Interact());
	}

	void DisableSkills()
	{
		// The former change is taken back first, so it neither stays on an old unit nor is applied
		// twice to the same one.
		_changes.TakeBack();
		if (IUnit* player = _players.Player())
			_changes.Apply(*player, UnitAttribute::DisableSkills);
	}

	Flow<> Interact()
	{
		co_await Delay(_config.SpawnDelay);
		// There may be no player after the delay, and the lines below need one.
		co_await Until([this] { return _players.Player() != nullptr; });
		IInteractableObject& object = _objects.Spawn(_config.InteractableObjectConfig, IndicatorType::InteractableObject, false);
		object.SetInteractionState(false);
		// This comes before his position is read, since the object is placed relative to it.
		PutOnGround(*_players.Player());
		const IUnitBody& body = _players.Player()->Body();
		// The object stands ahead of the player and looks back at him: with an offset of 2 and the
		// player at x = 0 facing +x, it stands at x = 2 and faces -x.
		object.SetPositionAndRotation(body.Position() + body.Forward() * _config.ObjectOffset, Quaternion::Look(-body.Forward()));
		co_await object.StartInteraction();
		_changes.TakeBack();
		CompletePhase(true);
	}

	void OnExit() override
	{
		// The phase may be left in the middle of the talk, before the flow gives the skills back
		// itself.
		_changes.TakeBack();
		_objects.Destroy(_config.InteractableObjectConfig);
		SetState(MissionState::CompleteWithSuccess);
	}

	const InteractionPhaseConfig& _config;
	const IPlayerProvider& _players;
	IInteractableObjectsService& _objects;
	UnitChanges _changes;
};

// The enemy may not be there yet, so the phase looks every 0.1 seconds, without a limit, until an
// active one has the preset id of the config's unit. It then sets up the controller which that
// enemy already carries. If several match, the first one found is kept.
class DialogWithEnemyPhase final : public AbstractPhase
{
public:
	DialogWithEnemyPhase(const DialogWithEnemyPhaseConfig& config, const IActiveEnemyProvider& enemies)
		: AbstractPhase(config), _config(config), _enemies(enemies) {}

private:
	void OnEnter() override { Run(Talk()); }

	Flow<> Talk()
	{
		while (!_enemy)
		{
			co_await Seconds(0.1);
			FindEnemy();
		}
		auto& talk = *_enemy->Body().Transform().Find<UnitInteractionController>();
		talk.SetName(std::string(_config.Unit->Id.View()));
		talk.SetConfiguration(_config.Interaction);
		talk.SetInteractionState(false);
		co_await talk.StartInteraction();
		CompletePhase(true);
	}

	void FindEnemy()
	{
		for (const Ref<IEnemyController>& enemy : _enemies.ActiveEnemy())
			if (!_enemy && enemy && enemy->Unit().Stats().Preset().Id == _config.Unit->Id)
				_enemy = enemy->Unit();
	}

	const DialogWithEnemyPhaseConfig& _config;
	const IActiveEnemyProvider& _enemies;
	Ref<IUnit> _enemy;
};

// The companion outlives the phase: he is spawned on entry and stays until OnClear, so that he can
// still say farewell after the exit.
class AcceptDialogPhase final : public AbstractPhase
{
public:
	AcceptDialogPhase(const AcceptDialogPhaseConfig& config, SignalBus& signals, IUnitFactory& units, const ISpawnPointsProvider& points)
		: AbstractPhase(config), _config(config), _signals(signals), _units(units), _points(points) {}

private:
	void OnEnter() override
	{
		const ISpawnPoint& place = _points.Get(_config.UnitPosition);
		IUnit& unit = _units.SpawnPlayerCompanion(_config.DialogueUnit, place.Position(), place.Rotation());
		unit.SetActive(true);
		_unit = unit;
		Talk().SetUp(_config.InteractableObjectId, _config.Interaction, _config.InteractionAreaRadius);
		Run(Speak());
	}

	Flow<> Speak()
	{
		co_await Talk().StartInteraction();
		FallSilent();
		CompletePhase(true);
	}

	UnitInteractionController& Talk() const { return *_unit->Body().Transform().Find<UnitInteractionController>(); }

	void FallSilent()
	{
		// The unit may have gone while the talk was awaited.
		if (!_unit)
			return;
		Talk().DisableIdleActions();
		Talk().SetInteractionState(false);
	}

	// He says farewell while the next phase runs already.
	void OnExit() override
	{
		if (_config.ExitPhaseInteraction && _unit && State() == MissionState::CompleteWithSuccess)
			_farewell.Start(SayFarewell());
	}

	Flow<> SayFarewell()
	{
		Talk().SetUp(_config.InteractableObjectId, *_config.ExitPhaseInteraction, _config.InteractionAreaRadius);
		co_await Talk().StartInteraction();
		FallSilent();
	}

	void OnClear() override
	{
		// The farewell stops before the unit is destroyed, since it uses the unit's controller.
		_farewell.Stop();
		const Ref<IUnit> unit = std::exchange(_unit, {});
		if (!unit)
			return;
		// Listeners are told before the destruction, while the controller they are handed still
		// exists.
		_signals.Tell(OnBeginDestroyInteractableObjectSignal{*unit->Body().Transform().Find<UnitInteractionController>()});
		unit->Body().Destroy();
	}

	const AcceptDialogPhaseConfig& _config;
	SignalBus& _signals;
	IUnitFactory& _units;
	const ISpawnPointsProvider& _points;
	Ref<IUnit> _unit;
	Flows _farewell{*this};
};

} // namespace

DESCRIBE_DERIVED(InteractUnitPhaseConfig, IPhaseConfig, ObjectActionLookTarget, InteractableObjectConfig, InteractionDistance,
	MissionStartPoint, IndicatorType, MissionFamily, MissionType, ShowMissionIndicator)
DESCRIBE_DERIVED(InteractionPhaseConfig, IPhaseConfig, SpawnDelay, InteractableObjectConfig, ObjectOffset)
DESCRIBE_DERIVED(DialogWithEnemyPhaseConfig, IPhaseConfig, Unit, Interaction)
DESCRIBE_DERIVED(AcceptDialogPhaseConfig, IPhaseConfig, DialogueUnit, UnitPosition, Interaction, ExitPhaseInteraction,
	InteractionAreaRadius, InteractableObjectId)
RULE(DialogWithEnemyPhaseConfig, Unit, Needed())
RULE(AcceptDialogPhaseConfig, DialogueUnit, Needed())

std::shared_ptr<IPhase> InteractUnitPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<InteractUnitPhase>(*this);
}

std::shared_ptr<IPhase> InteractionPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<InteractionPhase>(*this);
}

std::shared_ptr<IPhase> DialogWithEnemyPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<DialogWithEnemyPhase>(*this);
}

std::shared_ptr<IPhase> AcceptDialogPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<AcceptDialogPhase>(*this);
}

void AddTalk(const AcceptDialogPhaseConfig& authored, const IMissionInfo& mission, PhaseConfigs& phases)
{
	const auto talk = CopyOf(authored);
	// An authored place is kept; only a missing or empty one becomes the mission's start point.
	if (talk->UnitPosition.IsMissingOrEmpty())
		talk->UnitPosition = mission.MissionStartPoint();
	AddPhase(phases, talk);
}

void AddTalk(const InteractionPhaseConfig& authored, const IMissionInfo& mission, PhaseConfigs& phases)
{
	const auto talk = CopyOf(authored);
	if (talk->InteractableObjectConfig.SpawnPointId.IsMissingOrEmpty())
		talk->InteractableObjectConfig.SpawnPointId = mission.MissionStartPoint();
	AddPhase(phases, talk);
}

void AddTalk(const InteractUnitPhaseConfig& authored, const IMissionInfo& mission, PhaseConfigs& phases)
{
	const auto talk = CopyOf(authored);
	// The start point and the indicator values come from the mission whatever was authored, unlike
	// the spawn point below. The phase needs them to turn the start mark off on entry and on again
	// after a success.
	talk->MissionStartPoint = mission.MissionStartPoint();
	if (talk->InteractableObjectConfig.SpawnPointId.IsMissingOrEmpty())
		talk->InteractableObjectConfig.SpawnPointId = mission.MissionStartPoint();
	talk->IndicatorType = mission.IndicatorType();
	talk->MissionFamily = mission.Family();
	talk->MissionType = mission.Type();
	talk->ShowMissionIndicator = mission.ShowMissionIndicator();
	AddPhase(phases, talk);
}

} // namespace rooftop
