/*
 * Waits until the player is at a spawn point, then runs the configured actions and succeeds. The
 * marks are created inactive during preparation, switched on at entry and destroyed on clearing.
 * Two ways lead to the same arrival: a flow that measures the distance, and, if a collider is
 * configured, the player's unit entering it. The two functions at the end add such a phase to a
 * mission's list and give it the mission's indicator type.
 */
#include "game/missions/phases/ReachPointPhase.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/records/Copy.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/TriggerEvents.h"
#include "game/camera/IBeaconService.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/AbstractPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

namespace {

class ReachPointPhase final : public AbstractPhase
{
public:
	ReachPointPhase(const ReachPointPhaseConfig& config, const ISpawnPointsProvider& points, SignalBus& signals,
		const IAssetDatabase& assets, const IPlayerProvider& players, IBeaconService& beacons, Container& services)
		: AbstractPhase(config), _config(config), _points(points), _signals(signals), _assets(assets), _players(players),
		  _beacons(beacons), _services(services) {}

	float ImpactToProgress() const override { return 0; }

private:
	Flow<> OnPrepare() override
	{
		const ISpawnPoint& point = _points.Get(_config.TargetPoint);
		for (const GameObjectTransformConfig& mark : _config.SpawnPointIndicators)
			_marks.push_back(Scenes::Current().Instantiate(*_assets.GetGameObject(mark.GameObjectAssetId),
				{.Position = point.Position(), .Rotation = point.Rotation(), .Services = &_services, .IsActive = false}));
		co_await NextFrame();
	}

	void OnEnter() override
	{
		for (const Ref<SceneObject>& mark : _marks)
			mark->SetActive(true);
		if (_config.ShowReachPointIndicator)
		{
			_signals.Tell(ShowMissionIndicatorSignal(
				_config.TargetPoint, _config.IndicatorType, _config.MissionFamily, _config.MissionType));
			_beacons.TurnOn(_config.IndicatorType, _config.TargetPoint);
		}
		if (_config.Collider)
			WhileEntered(TriggerEvents::Of(_config.Collider->Object()).Entered.Subscribe([this](Collider& other) {
				if (const auto* unit = other.Object().Find<IUnit>(); unit && unit->Team() == UnitType::Player)
					Arrive();
			}));
		Run(WaitForPlayer());
	}

	Flow<> WaitForPlayer()
	{
		// This first loop matters only if being near at the start must not count: it holds until
		// the player is out of range, or until there is no player. The second loop then waits for
		// him to come near.
		while (!_config.CompleteIfPlayerNearPointOnStart && IsPlayerNear())
			co_await Seconds(0.1);
		while (!IsPlayerNear())
			co_await Seconds(0.1);
		Arrive();
	}

	void Arrive()
	{
		for (const Owned<IPhaseAction>& action : _config.PhaseCompleteActions)
			TryTo("do what comes at a place", [&] { action->Invoke(_services); });
		CompletePhase(true);
	}

	bool IsPlayerNear() const
	{
		const IUnit* player = _players.Player();
		// Distances below 2 are raised to 2: with a DetectDistance of 0 a player 1.5 away has
		// arrived, and with 5 he may be up to 5 away. Without a player the answer is no.
		return player && Distance(player->Body().Position(), _points.Get(_config.TargetPoint).Position())
			<= std::max(_config.DetectDistance, 2.0f);
	}

	void OnExit() override
	{
		if (_config.ShowReachPointIndicator || _config.HideMissionIndicator)
		{
			_signals.Tell(HideMissionIndicatorSignal(_config.TargetPoint));
			_beacons.TurnOff(_config.IndicatorType);
		}
		// OnPrepare adds one mark for each indicator config in the same order, so one index fits
		// both lists. Marks with HideOnClose set are left alone here and go in OnClear.
		for (int i = 0; i < std::ssize(_marks); ++i)
			if (_marks[i] && !_config.SpawnPointIndicators[i].HideOnClose)
				_marks[i]->SetActive(false);
	}

	void OnClear() override
	{
		// The exchange empties the list first, so a second clear finds nothing to destroy.
		for (const Ref<SceneObject>& mark : std::exchange(_marks, {}))
			if (mark)
				mark->Destroy();
	}

	const ReachPointPhaseConfig& _config;
	const ISpawnPointsProvider& _points;
	SignalBus& _signals;
	const IAssetDatabase& _assets;
	const IPlayerProvider& _players;
	IBeaconService& _beacons;
	Container& _services;
	std::vector<Ref<SceneObject>> _marks;
};

} // namespace

DESCRIBE(GameObjectTransformConfig, GameObjectAssetId, HideOnClose)
DESCRIBE_DERIVED(ReachPointPhaseConfig, IPhaseConfig, TargetPoint, DetectDistance, SpawnPointIndicators,
	ShowReachPointIndicator, HideMissionIndicator, CompleteIfPlayerNearPointOnStart, Collider, PhaseCompleteActions,
	IndicatorType, MissionFamily, MissionType)

std::shared_ptr<IPhase> ReachPointPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ReachPointPhase>(*this);
}

ReachPointPhaseConfig& AddWayTo(SpawnPointId point, const IMissionInfo& mission, PhaseConfigs& phases)
{
	auto& way = AddPhase<ReachPointPhaseConfig>(phases);
	way.TargetPoint = point;
	way.IndicatorType = mission.IndicatorType();
	way.MissionFamily = mission.Family();
	way.MissionType = mission.Type();
	return way;
}

void AddWayTo(const ReachPointPhaseConfig& authored, const IMissionInfo& mission, PhaseConfigs& phases)
{
	// The changes go into a copy, so the authored config keeps its own values for the next mission
	// that uses it.
	const auto way = CopyOf(authored);
	way->IndicatorType = mission.IndicatorType();
	if (way->TargetPoint.IsMissingOrEmpty())
		way->TargetPoint = mission.MissionStartPoint();
	AddPhase(phases, way);
}

} // namespace rooftop
