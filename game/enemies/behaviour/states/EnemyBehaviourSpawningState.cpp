/*
 * Brings the enemy into the world: he is made visible, plays his spawning animation if he has one,
 * then walks to his place if he has a spawning point. Until that is done `IsInitialized` stays as
 * it was or is false. The layer and the attribute set through `_changes` last for the whole state,
 * and are taken back when it is left.
 */
#include "game/enemies/behaviour/states/EnemyBehaviourSpawningState.h"

#include "engine/rendering/Renderer.h"
#include "game/core/GameTime.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_INTERFACE(EnemyBehaviourSpawningState)

void EnemyBehaviourSpawningState::Enter()
{
	for (const Ref<Renderer>& renderer : Unit().Skin().ActiveRenderers())
		if (renderer)
			renderer->SetEnabled(true);
	_changes.UseLayer(Unit(), LayerName::TransparentUnit);
	_changes.Apply(Unit(), UnitAttribute::Spawning);
	_isWalking = false;
	// Without an animation this moment stands, so the first update already goes on. With one that
	// lasts 2.5 seconds, begun at 10, he waits until 12.5.
	_spawnAnimationFinishTime = GameTime();
	if (!Configuration().HasSpawningAnimation || !Configuration().SpawningAnimation)
		return;
	Unit().State().Attributes().TryApply(UnitAttribute::HasCustomScenarioBehaviour);
	_spawnAnimationFinishTime += Unit().Animator().SetTrigger(*Configuration().SpawningAnimation);
}

void EnemyBehaviourSpawningState::OnUpdate()
{
	if (GameTime() < _spawnAnimationFinishTime)
		return;
	// Done once, before the first step; `WalkHome` turns collisions on again at the end.
	if (!_isWalking && Data().HasSpawningPoint)
		SetCollisionIgnore(true);
	_isWalking = true;
	Data().IsInitialized = !Data().HasSpawningPoint || WalkHome();
}

void EnemyBehaviourSpawningState::Exit()
{
	// The state may be left before he has arrived, and he counts as initialized all the same.
	Data().IsInitialized = true;
	_changes.TakeBack();
}

} // namespace rooftop
