/*
 * Steps of a talk that act on units and the scene: pauses, animations, skills, enemies, waves, the
 * loading of an arena and the bubble over an object. Some hold the talk until something ends,
 * others only set it going and take at most one update. InitializeUnit, where there is one, puts
 * in the unit of the talk, and Construct must have run before Invoke uses a service.
 */
#include "base/container/Container.h"
#include "base/ids/SceneId.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/ISceneLoadService.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/IInteractableObjectIndicatorsService.h"
#include "game/interactions/IInteractionAction.h"
#include "game/interactions/talks/PlayerOf.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/WaveSignals.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"

// What those do who talk, and what goes on around them.

namespace rooftop {

struct DelayAction final : IInteractionAction
{
	int DelayMs = 0;

	// Dividing by a float keeps the fraction: 1500 gives 1.5 seconds, where whole numbers would
	// give 1.
	Flow<> Invoke(CancellationToken cancellation) override { co_await Delay(DelayMs / 1000.0f, cancellation); }

	DESCRIBED(DelayAction)
};
DESCRIBE_DERIVED(DelayAction, IInteractionAction, DelayMs)

struct PlayAnimationAction final : IInteractionAction
{
	Ref<SceneObject> Animator; // somebody, or only his skin
	AnimatorTriggerInfo Animation;
	bool SkipDuration = false;

	void InitializeUnit(Ref<IUnit> unit) override { Animator = unit->Body().Transform(); }

	Flow<> Invoke(CancellationToken cancellation) override
	{
		// A unit on the object lends its own animator; otherwise the object itself must have one,
		// as the result is used directly.
		const auto* unit = Animator->Find<IUnit>();
		IUnitAnimator& animator = unit ? unit->Animator() : *Animator->Find<IUnitAnimator>();
		// The trigger reports how long its animation lasts, which is the wait below unless
		// SkipDuration is set.
		const float duration = animator.SetTrigger(Animation);
		if (!SkipDuration)
			co_await Delay(duration, cancellation);
	}

	DESCRIBED(PlayAnimationAction)
};
DESCRIBE_DERIVED(PlayAnimationAction, IInteractionAction, Animator, Animation, SkipDuration)

// The player, or the unit that he talks to, uses a skill. The talk waits until it ends.
struct PlaySkillAction final : IInteractionAction
{
	bool IsUnitPlayer = false;
	std::shared_ptr<const ActiveSkillModel> Skill;

	void Construct(IPlayerProvider& players) { _players = &players; }
	void InitializeUnit(Ref<IUnit> unit) override { _unit = unit; }

	Flow<> Invoke(CancellationToken cancellation) override
	{
		Ref<IUnit> unit = _unit;
		// The hero is looked up when the step runs, not when the talk is set up, so it is whoever
		// plays now. Without a hero this throws.
		if (IsUnitPlayer)
			unit = PlayerOf(*_players);
		// Without a unit or a skill the step is passed over and the talk goes on.
		if (!unit || !Skill)
			co_return;
		const Ref<IActiveSkill> skill = unit->CombatManager().ActiveSkills().Add(Skill);
		// A skill that already runs once it is added isn't used a second time.
		if (skill->Status() != SkillStatus::Running)
			skill->Use(ButtonState::None, {});
		// The reference is tested again after each update, so the wait also ends if the skill is
		// gone. A skill that didn't start doesn't hold up the talk at all.
		while (skill && skill->Status() == SkillStatus::Running)
			co_await NextUpdate(cancellation);
	}

	DESCRIBED(PlaySkillAction)

private:
	IPlayerProvider* _players = nullptr;
	Ref<IUnit> _unit;
};
DESCRIBE_DERIVED(PlaySkillAction, IInteractionAction, IsUnitPlayer, Skill)

struct SetActiveEnemyAction final : IInteractionAction
{
	bool Activate = false;

	void Construct(IActiveEnemyProvider& enemies) { _enemies = &enemies; }

	Flow<> Invoke(CancellationToken) override
	{
		Apply();
		co_await NextUpdate();
	}

	void GiveBack() override
	{
		// Only waking the enemies is made up for when the talk is cut short; putting them to rest
		// isn't.
		if (Activate)
			Apply();
	}

	DESCRIBED(SetActiveEnemyAction)

private:
	void Apply()
	{
		// Works on a copy, so that a change to the list of active enemies during SetEnableAI can't
		// upset the loop. The test below skips references that have become empty.
		const std::vector<Ref<IEnemyController>> enemies(_enemies->ActiveEnemy().begin(), _enemies->ActiveEnemy().end());
		for (const Ref<IEnemyController>& enemy : enemies)
			if (enemy)
				enemy->SetEnableAI(Activate);
	}

	IActiveEnemyProvider* _enemies = nullptr;
};
DESCRIBE_DERIVED(SetActiveEnemyAction, IInteractionAction, Activate)

struct SetActiveSingleWaveAction final : IInteractionAction
{
	bool Activate = false;

	void Construct(SignalBus& signals) { _signals = &signals; }

	Flow<> Invoke(CancellationToken) override
	{
		// Only a signal is sent; what starts or stops is up to those who listen.
		if (Activate)
			_signals->Tell(StartSingleWaveSignal{});
		else
			_signals->Tell(StopSingleWaveSignal{});
		co_await NextUpdate();
	}

	DESCRIBED(SetActiveSingleWaveAction)

private:
	SignalBus* _signals = nullptr;
};
DESCRIBE_DERIVED(SetActiveSingleWaveAction, IInteractionAction, Activate)

// The loading goes on by itself.
struct LoadArenaAction final : IInteractionAction
{
	// The type needs its full name because the field has the same one.
	rooftop::SceneId SceneId;

	void Construct(ISceneLoadService& scenes) { _scenes = &scenes; }

	Flow<> Invoke(CancellationToken) override
	{
		_scenes->Load(SceneId);
		// Makes this a coroutine, so that it needn't build a Flow to return. Nothing here waits
		// for the load.
		co_return;
	}

	DESCRIBED(LoadArenaAction)

private:
	ISceneLoadService* _scenes = nullptr;
};
DESCRIBE_DERIVED(LoadArenaAction, IInteractionAction, SceneId)

struct HideBubbleIndicatorAction final : IInteractionAction
{
	Ref<SceneObject> InteractableObject;

	void Construct(IInteractableObjectIndicatorsService& bubbles) { _bubbles = &bubbles; }

	Flow<> Invoke(CancellationToken) override
	{
		// The object must be set and carry an IInteractableObject, since both are used without a
		// test.
		_bubbles->DestroyBubbleIndicator(*InteractableObject->Find<IInteractableObject>());
		co_return;
	}

	DESCRIBED(HideBubbleIndicatorAction)

private:
	IInteractableObjectIndicatorsService* _bubbles = nullptr;
};
DESCRIBE_DERIVED(HideBubbleIndicatorAction, IInteractionAction, InteractableObject)

} // namespace rooftop
