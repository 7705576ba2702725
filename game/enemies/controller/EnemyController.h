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

// Holds the parts of an enemy's mind together and updates them, in full only in every second frame: enemies with an even
// number in one frame, the others in the next.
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

	// --- For the parts of his mind. Without a configuration, some of them don't exist.

	EnemyBehaviourStateData& Data() { return _data; }
	const EnemyBehaviourStateData& Data() const { return _data; }
	const EnemyBehaviourConfiguration& Configuration() const;
	SeriesSystem& Series() const { return *_series; }
	NavMeshMovement& EnemyMovement() const { return *_movement; }
	rooftop::Bot& Bot() { return _bot; }
	const rooftop::Bot& Bot() const { return _bot; }

	// Whether he could attack if it were his turn.
	bool ReadyToAttack() const;
	void LookAtTarget() const;

	void SetRandomMovementTactic(EnemyTactic tactic);
	void StopMovementTactic() { _tactics.Stop(); }
	void WaitTacticLoop(EnemyTactic tactic); // called in each update; an enemy that can't walk has no tactics

	void Update() override;
	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(EnemyController)

private:
	bool IsFullUpdate() const;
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
	Ref<IBotsBrain> _brain; // the brain that leads him while he is enabled
	MovementTacticStateMachine _tactics{*this};
	std::unique_ptr<NavMeshMovement> _movement;
	std::unique_ptr<SeriesSystem> _series;
	std::unique_ptr<EnemyBehaviour> _behaviour;

	Subscription _death;
	Subscription _hits;
	Subscription _reactions;
};

} // namespace rooftop
