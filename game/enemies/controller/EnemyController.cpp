/*
 * Drives one enemy from frame to frame. SetSettings builds the movement, the attack series and the
 * behaviour from a configuration, and has to come before WhenEnabled, which does nothing without
 * one; Construct has to come earlier too, as WhenEnabled uses its services. Once enabled, the
 * enemy is listed as active and, if he has a brain, registered with it as a bot; WhenDisabled
 * takes both back. Update passes each frame to the behaviour, which works on this object through
 * its public methods and the shared state data.
 */
#include "game/enemies/controller/EnemyController.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/animation/Animator.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/core/GameTime.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IBotsBrain.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/enemies/behaviour/EnemyBehaviour.h"
#include "game/enemies/series/SeriesSystem.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/enemies/turns/AttackToken.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/NavMeshMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSignals.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "studio/config/IConfigProviderService.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(EnemyController, UnitComponent)

EnemyController::EnemyController() = default;
EnemyController::~EnemyController() = default;

void EnemyController::Construct(IActiveEnemyProvider& enemies, const IBotsBrainProvider& brains,
	const IConfigProviderService& configs, const IGameFeaturesConfiguration& features)
{
	_enemies = &enemies;
	_brains = &brains;
	_features = &features;
	_tacticConfigs = configs.Get<MovementTacticConfigsPreset>();
}

void EnemyController::SetSettings(
	std::shared_ptr<const EnemyBehaviourConfig> behaviour, rooftop::BotsBrainId brain, EnemyGroupId group, int unitIndex)
{
	// A null configuration changes nothing, so earlier settings stay in force.
	if (!behaviour)
		return;
	_config = std::move(behaviour);
	_brainId = brain;
	_group = group;
	_unitIndex = unitIndex;
	_data.AttackCooldown = _config->AttackSeriesCooldown;
	// The place where he stands now counts as his spawn point until someone calls SetSpawnPosition
	// again.
	SetSpawnPosition(Object().Position(), Object().Rotation());
	// The callback reads the flag whenever it is called, so the movement sees later changes of
	// IsInitialized.
	_movement = std::make_unique<NavMeshMovement>(Unit(), [this] { return !_data.IsInitialized; });
	// The series keep references to the records in the configuration, which therefore has to live
	// as long as they do.
	_series = std::make_unique<SeriesSystem>(Unit(), _config->Series.Items());
	_behaviour = std::make_unique<EnemyBehaviour>(*this);
}

rooftop::BotGroupId EnemyController::BotGroupId() const { return _config ? _config->GroupId : rooftop::BotGroupId(); }

// Needs a configuration; unlike BotGroupId, it has no fallback value.
const EnemyBehaviourConfiguration& EnemyController::Configuration() const { return _config->EnemyBehaviourConfiguration; }

void EnemyController::SetSpawnPosition(const Vector3& position, const Quaternion& rotation)
{
	_data.InitialPosition = position;
	_data.InitialRotation = rotation;
}

std::string_view EnemyController::DebugState() const
{
	const IBaseState* state = _behaviour ? _behaviour->ActiveState() : nullptr;
	return state ? KindName(*state) : std::string_view();
}

IUnit* EnemyController::TokenTarget() const { return _bot.HasToken() ? _bot.Token()->Target.Get() : nullptr; }

// --- Beginning and end

void EnemyController::WhenEnabled()
{
	if (!_config)
		return;
	// A dead enemy gives his token back at once, without waiting for WhenDisabled.
	_death = Unit().DeathHandler().OnDead().Subscribe([this] { _bot.ForceReturnToken(); });
	_hits = Unit().Events().Subscribe<TakeDamageSignal>([this](const TakeDamageSignal& hit) { HandleHit(hit); });
	// Ends the tactic when a reaction begins to run, rather than at the next WaitTacticLoop.
	_reactions = Unit().CombatManager().ReactionManager().ReactionSwitchState().Subscribe(
		[this](IUnitReaction&, SkillStatus status) {
			if (status == SkillStatus::Running)
				_tactics.Stop();
		});
	if (_features->Get().IsEnemyAnimatorCullingEnabled)
		Unit().Animator().SetAnimatorCullingMode(AnimatorCullingMode::CullCompletely);
	// Comes before the check of the brain, so that an enemy without one is still listed as active.
	_enemies->ActivateEnemy(*this);
	if (_brainId.IsMissing())
		return; // without a brain he never attacks
	_brain = _brains->Get(_brainId);
	_brain->RegisterBot(_bot);
}

void EnemyController::WhenDisabled()
{
	if (!_config)
		return;
	_behaviour->WhenDisabled();
	_tactics.Stop();
	_bot.ForceReturnToken();
	if (_brain)
		_brain->RemoveBot(_bot);
	_enemies->DisableEnemy(*this);
	// Empty subscriptions replace the old ones, so no signal reaches him while he is disabled;
	// WhenEnabled subscribes anew.
	_death = {};
	_hits = {};
	_reactions = {};
}

void EnemyController::HandleHit(const TakeDamageSignal& signal)
{
	// The flag is only raised here and not lowered again in this class; the behaviour can reach it
	// through Data().
	if (signal.IsInterrupt && !Unit().State().Attributes().Has(UnitAttribute::CanAutoMeleeBlock))
		_data.TakeHit = true;
}

void EnemyController::SetEnableAI(bool isEnabled)
{
	_enableAI = isEnabled;
	// Stops the tactic when the AI is switched on as well, so the next WaitTacticLoop that lets
	// him move draws a new one.
	_tactics.Stop();
	if (_behaviour && !isEnabled)
		_behaviour->WhenDisabled();
}

bool EnemyController::IsFullUpdate() const
{
	// In frame 100, index 4 gives 104 and a full update, index 3 gives 103 and a light one; in
	// frame 101 they swap. WaitTacticLoop asks the same question, so behaviour and tactic get
	// their full updates in the same frame.
	return (FrameLoop::Current().Time().FrameCount() + _unitIndex) % 2 == 0;
}

void EnemyController::Update()
{
	if (!_enableAI)
		return Unit().Movement().StopMove();
	if (!_behaviour || IsGone())
		return;
	if (IsFullUpdate())
		_behaviour->OnUpdate();
	else
		_behaviour->OnLightUpdate();
}

// --- What he can do

bool EnemyController::ReadyToAttack() const
{
	// The series come last because asking for one can move the index past those that can't be
	// played, although this method is const.
	return _data.IsTargetFound() && _data.AllowedToAttackTime < GameTime()
		&& (Configuration().DoNotWaitForSkillCompletions || !Unit().CombatManager().ActiveSkills().HasRunningSkill())
		&& _series->TryGetAvailableSeries();
}

void EnemyController::LookAtTarget() const
{
	if (const IUnit* target = Target())
		Unit().Movement().LookAtTarget(target->Body().Position());
}

void EnemyController::MoveToDirection(const Vector3& direction, bool isRun)
{
	const bool canMove = Unit().CanMove();
	// Someone who can't move still gets a zero move, which replaces the direction asked for.
	Unit().Movement().Move(canMove ? Vector2Utility::ToHorizontalVector2(direction) : Vector2::Zero, canMove && isRun);
}

bool EnemyController::CanEnemyMove() const
{
	return Object().Layer() == Layers::Current().Find(LayerName::Enemy) && Unit().CanMove() && _enableAI
		&& !Unit().CombatManager().ReactionManager().HasActive();
}

void EnemyController::SetRandomMovementTactic(EnemyTactic tactic)
{
	const EnemyMovementTacticSettings& settings = *_config->MovementTactics;
	// Stays in force for any tactic other than Wait and ReadyToAttack.
	EnemyMovementTactic kind = EnemyMovementTactic::RunAway;
	if (tactic == EnemyTactic::Wait)
		kind = settings.WaitTacticList.GetRandomValue();
	else if (tactic == EnemyTactic::ReadyToAttack)
		kind = settings.ReadyForAttackList.GetRandomValue();
	_tactics.SetState(kind, settings.GetConfigSet(_tacticConfigs));
}

void EnemyController::WaitTacticLoop(EnemyTactic tactic)
{
	// Stop leaves no current tactic, and that counts as complete, so a new one is drawn as soon as
	// he can move again.
	if (!CanEnemyMove())
		return _tactics.Stop();
	if (_tactics.CurrentStateComplete())
		SetRandomMovementTactic(tactic);
	if (IsFullUpdate())
		_tactics.OnUpdate();
	else
		_tactics.OnLightUpdate();
}

} // namespace rooftop
