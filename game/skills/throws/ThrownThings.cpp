/*
 * Holds, moves and drops what a hero throws, and shows a trail behind it. A thing is either flown
 * by FlyTo, which places it each frame through MoveThrown, or left to its own physics by
 * FallAndBurst, which waits for a bump. Both go on over many frames, so they check their
 * references again after a wait. Stun, LetFall and BeginWithFall work at once, on the reactions of
 * a unit or of a hit.
 */
#include "game/skills/throws/ThrownThings.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/core/GameTime.h"
#include "game/core/TemporaryChanges.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"
#include "studio/maths/Vector2Utility.h"
#include "studio/pools/PoolsManager.h"
#include "studio/pools/ProgressivePoolObject.h"

#include <algorithm>

namespace rooftop {

void MoveThrown(SceneObject& thing, const Vector3& place)
{
	if (const IUnit* unit = thing.Find<IUnit>())
		return unit->Body().ForceMoveTo(place);
	constexpr float Radius = 0.4f;
	const SearchFilter walls(Layers::Current().Mask({LayerName::Environment, LayerName::Stage}), false);
	const Vector3 start = thing.Position(), way = place - start;
	// The ray is longer than the way by Radius, so that a wall just behind the place counts too.
	// On a way of 2 m, a wall at 2.3 m stops the thing at 1.9 m, and one at 0.3 m leaves it where
	// it is.
	const auto wall = Physics::Current().CastRay({start, way}, way.Length() + Radius, walls);
	thing.SetPosition(wall ? start + way.Normalized() * std::max(wall->Distance - Radius, 0.0f) : place);
}

namespace {

struct IsKinematic
{
	bool Get(const Rigidbody& body) const { return body.IsKinematic; }
	void Set(Rigidbody& body, bool isKinematic) const { body.IsKinematic = isKinematic; }
};

} // namespace

void HoldThing(TemporaryChanges& held, SceneObject& thing, Rigidbody* body)
{
	held.Set(ValueOf<&SceneObject::Layer, &SceneObject::SetLayer>(), thing, Layers::Current().Find(LayerName::IgnoreRaycast));
	if (!body)
		return;
	body->IsKinematic = false; // a thing that stood still must fall when it is let go
	// Must follow the line above, so that false is the value that comes back later.
	held.Set(IsKinematic(), *body, true);
}

Flow<> FlyTo(Ref<SceneObject> thing, Ref<SceneObject> target, float duration, float overshoot)
{
	if (!thing)
		co_return;
	const Vector3 start = thing->Position();
	for (float time = 0; time < duration && thing && target;)
	{
		co_await NextFrame();
		time += FrameTime();
		if (!thing || !target)
			co_return;
		// Measured anew each frame from the fixed start, so the path follows a moving target. With
		// a target 3 m away and an overshoot of 0.3 m, the thing has come 1.65 m at half time.
		const Vector3 way = Vector2Utility::SetYAxis(target->Position() - start, 0);
		const Vector3 place = start + (way + way.Normalized() * overshoot) * Clamp01(time / duration);
		MoveThrown(*thing, Vector2Utility::SetYAxis(place, thing->Position().y));
	}
}

static Flow<> BurstWhenItBumps(Ref<IUnit> hero, Ref<ThrowableEnvironment> thing, std::shared_ptr<DamageObject> hit)
{
	bool hasBumped = false;
	// The handler writes to a local of this coroutine. The flag is declared first, so it outlives
	// the subscription.
	const Subscription bump = thing->CollisionInvoked.Subscribe([&hasBumped] { hasBumped = true; });
	co_await Until([&] { return hasBumped || !thing; });
	if (!thing)
		co_return;
	thing->Destroy();
	if (hero)
		hero->CombatManager().TrySendDamage(hit, thing->Object().Position());
}

void FallAndBurst(IActiveSkill& skill, ThrowableEnvironment& thing, const Vector3& velocity, const DamageObject& hit)
{
	if (thing.Rigidbody)
		thing.Rigidbody->SetVelocity(velocity);
	// The damage is constructed now, while the skill still exists, and the flow holds on to it.
	Forget(BurstWhenItBumps(skill.Owner(), thing, skill.ConstructDamage(hit)));
}

void Stun(const IUnit& unit, const AnimatorTriggerInfo& animation, float seconds)
{
	auto stun = Make<StunnReactionData>();
	stun->StunnAnimation = animation;
	stun->RecoveryDuration = seconds;
	unit.CombatManager().ReactionManager().TryStart(std::move(stun));
}

void LetFall(const IUnit& unit)
{
	IUnitReactionManager& reactions = unit.CombatManager().ReactionManager();
	reactions.InterruptAll();
	reactions.TryStart(Make<FallDownReactionData>());
}

void BeginWithFall(DamageObject& hit)
{
	hit.Reactions.Add(Make<FallDownReactionData>());
	// Brings the added fall from the end to the front: A, B, fall becomes fall, A, B.
	std::rotate(hit.Reactions.begin(), hit.Reactions.end() - 1, hit.Reactions.end());
}

void ThrowTrail::Show(SceneObject& thing)
{
	// A trail that is still shown goes back to its pool first, or the reference to it would be
	// lost.
	Hide();
	if (const Ref<PoolsManager> pools = PoolsManager::Instance())
		_trail = pools->RetrieveElement<ProgressivePoolObject>(
			PoolableElementId("throwTrail"), [&](ProgressivePoolObject& trail) {
				trail.Object().SetParent(&thing);
				trail.Object().SetLocalPosition(Vector3::Zero);
			});
}

void ThrowTrail::Hide()
{
	// The member is emptied first, so a second Hide, such as the destructor's, does nothing.
	if (const Ref<ProgressivePoolObject> trail = std::exchange(_trail, {}))
		trail->ReturnElement();
}

} // namespace rooftop
