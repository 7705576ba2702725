/*
 * Plays out an enemy's death in flows that run side by side. One lets the body fall, the other
 * waits for the death effect or a flicker and then calls Vanish, which switches the object off.
 */
#include "game/combat/death/EnemyDeathHandler.h"

#include "engine/flow/Waits.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

void EnemyDeathHandler::OnDeathComplete()
{
	_routine.Stop();
	_routine.Start(Fall());
	if (Unit().Stats().Preset().DeathEffect)
		_routine.Start(VanishWithEffect());
	else
	{
		const auto renderers = Unit().Skin().ActiveRenderers();
		_routine.Start(
			CoroutineExtention::FlickerCoroutine({renderers.begin(), renderers.end()}, 2, 1, [this] { Vanish(); }));
	}
	PlayDeathSound();
}

// Who died in the air comes down. Movement leaves the dead alone.
Flow<> EnemyDeathHandler::Fall()
{
	IUnitBody& body = Unit().Body();
	while (!body.IsGrounded())
	{
		// Without gravity or during a reaction the body isn't moved here, but the loop goes on and
		// takes over as soon as both allow it.
		if (body.Gravity() && !Unit().CombatManager().ReactionManager().HasActive())
		{
			const float step = FrameTime();
			body.ApplyGravity(step);
			body.ApplyVelocity(step);
		}
		co_await NextFrame();
	}
}

Flow<> EnemyDeathHandler::VanishWithEffect()
{
	const UnitPreset& preset = Unit().Stats().Preset();
	co_await Seconds(preset.DeathDelay);
	// An invisible unit vanishes without the effect, after the same delay.
	if (!Unit().State().Attributes().Has(UnitAttribute::Invisible))
		Unit().Skin().CreateAndPlayEffect(*preset.DeathEffect);
	Vanish();
}

void EnemyDeathHandler::Vanish()
{
	// Flows go on when the object is switched off, so a fall that isn't over has to be stopped
	// here.
	_routine.Stop();
	Unit().Body().Transform().SetActive(false);
}

} // namespace rooftop
