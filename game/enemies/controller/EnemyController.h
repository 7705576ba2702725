#pragma once

#include "base/events/Subscription.h"
#include "game/enemies/IEnemyController.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/tactics/MovementTacticStateMachine.h"
#include "game/enemies/turns/Bot.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

class EnemyBehaviour;
class IActiveEnemyProvider;
class IBotsBrain;
class IBotsBrainProvider;
class IConfigProviderService;
class IGameFeaturesConfiguration;
class IUnitReaction;
class NavMeshMovement;
class SeriesSystem;
enum class SkillStatus;
struct EnemyBehaviourConfiguration;
struct MovementTacticConfigsPreset;
struct TakeDamageSignal;

// Holds the parts of an enemy's mind together and gives them their time: every second frame the whole of it, those with
// an even number in one and the others in the next.
class EnemyController final : public UnitComponent, public IEnemyController
{
public:
	EnemyController();
	~EnemyController() override;

	void Construct(IActiveEnemyProvider& enemies, const IBotsBrainProvider& brains, const IConfigProviderService& configs,
		const IGameFeaturesConfiguration& features);

	IUnit& Unit() const override { return UnitComponent::Unit(); }

	void SetSettings(std::shared_ptr<const EnemyBehaviourConfig> behaviour, rooftop::BotsBrainId brain, EnemyGroupId group,
		int unitIndex) override;
	const EnemyBehaviourConfig* BehaviourConfig() const override { return _config.get(); }
	rooftop::BotsBrainId BotsBrainId() const override { return _brainId; }
	EnemyGroupId EnemyGroup() const override { return _group; }
	rooftop::BotGroupId BotGroupId() const;

	void SetSpawnPosition(const Vector3& position, const Quaternion& rotation) override;
	void SetHasSpawningPoint(bool hasToWalk) override { _data.HasSpawningPoint = hasToWalk; }
	bool EnableAI() const override { return _enableAI; }
	void SetEnableAI(bool isEnabled) override;
	void SetAfraid(bool isAfraid) override { _data.IsAfraid = isAfraid; }

	IUnit* Target() const override { return _data.Target.Get(); }
	IUnit* TokenTarget() const override;

	void MoveToDirection(const Vector3& direction, bool isRun) override;
	std::string_view CurrentMoveTactic() const override { return _tactics.CurrentTactic(); }
	std::string_view DebugState() const override;

	// --- For the parts of his mind. Those that need a configuration are there only with one.

	EnemyBehaviourStateData& Data() { return _data; }
	const EnemyBehaviourStateData& Data() const { return _data; }
	const EnemyBehaviourConfiguration& Configuration() const;
	SeriesSystem& Series() const { return *_series; }
	NavMeshMovement& EnemyMovement() const { return *_movement; }
	rooftop::Bot& Bot() { return _bot; }
	const rooftop::Bot& Bot() const { return _bot; }

	// Nothing but his turn is missing.
	bool ReadyToAttack() const;
	void LookAtTarget() const;

	void SetRandomMovementTactic(EnemyTactic tactic);
	void StopMovementTactic() { _tactics.Stop(); }
	void WaitTacticLoop(EnemyTactic tactic); // in each update; who can't walk has none

	void Update() override;
	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(EnemyController)

private:
	bool IsTurnOf(int period) const; // in frames
	bool IsFullUpdate() const { return IsTurnOf(2); }
	bool CanEnemyMove() const;
	void HandleHit(const TakeDamageSignal& signal);

	IActiveEnemyProvider* _enemies = nullptr;
	const IBotsBrainProvider* _brains = nullptr;
	const IGameFeaturesConfiguration* _features = nullptr;
	const MovementTacticConfigsPreset* _tacticConfigs = nullptr;

	std::shared_ptr<const EnemyBehaviourConfig> _config;
	rooftop::BotsBrainId _brainId;
	EnemyGroupId _group;
	int _unitIndex = 0;
	bool _enableAI = false;

	EnemyBehaviourStateData _data;
	rooftop::Bot _bot{*this};
	Ref<IBotsBrain> _brain; // that leads him while he is enabled
	MovementTacticStateMachine _tactics{*this};
	std::unique_ptr<NavMeshMovement> _movement;
	std::unique_ptr<SeriesSystem> _series;
	std::unique_ptr<EnemyBehaviour> _behaviour;

	Subscription _death;
	Subscription _hits;
	Subscription _reactions;
};

} // namespace rooftop
