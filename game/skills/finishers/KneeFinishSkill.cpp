/*
 * Jumps at an enemy, knees him at the height of his head and lands again. SkillSequence runs these
 * steps one after another, while events of the clips shoot and remove a web beside it. When the
 * web arrives, HoldEnemy stops the enemy and sends him the first damage. The target is looked up
 * again at each step, since he may be gone by then; the unit still lands.
 */
#include "game/skills/finishers/KneeFinishSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/Blows.h"
#include "game/skills/steps/TurnStates.h"
#include "game/skills/webs/ShootWeb.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(KneeFinishSkillModel, ActiveSkillModel, WebImpactDamage, MainDamage, PrepareAnimation, JumpOffset,
	JumpAnimation, AttackAnimation, LandAnimation, LandCompleteAnimation)
MAKES(KneeFinishSkillModel, KneeFinishSkill)

void KneeFinishSkill::OnUse(ButtonState)
{
	if (!FoundTarget())
		return Interrupt();
	TryInitTarget(FoundTarget());
	_changes.UseLayer(Unit(), LayerName::Skill);
	_changes.SetGravity(Unit(), false);
	StartSkillSequence();
}

Flow<> KneeFinishSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.PrepareAnimation);
	co_await Knee();
	co_await Land();
	co_await StartTrigger(_model.LandCompleteAnimation);
}

Flow<> KneeFinishSkill::Knee()
{
	// Local to this step, so being in the air covers the jump and the blow but not Land.
	UnitChanges flying;
	flying.Apply(Unit(), UnitAttribute::InAir);
	if (const IUnit* enemy = Target())
		co_await Play<JumpAnimation>(_model.JumpAnimation, FindKneePlace(*enemy));
	if (IUnit* enemy = Target())
	{
		const auto knee = ConstructDamage(_model.MainDamage);
		knee->Add(DamageAttribute::DisableFacing);
		co_await Play<DamageAnimation>(*enemy, knee, _model.AttackAnimation);
	}
}

// Whoever has the enemy right before him doesn't leap backwards: there may be a wall.
Vector3 KneeFinishSkill::FindKneePlace(const IUnit& enemy) const
{
	const IUnitBody& body = Unit().Body();
	// Radii of 0.4 and 0.5 with JumpOffset.x 0.3 ask for a gap of 1.2 metres. If the centres are
	// only 0.9 apart, the gap is 0.9 and the unit rises where it stands.
	const float gap = std::min(BothRadii(Unit(), enemy) + _model.JumpOffset.x, HorizontalDistanceBetweenCenters(Unit(), enemy));
	// Steps back along the unit's own view, which is right only because TurnToTarget has run
	// before.
	Vector3 place = enemy.Body().Position() - body.Forward() * gap;
	place.y = BonePosition(enemy, HumanBone::Head).y + _model.JumpOffset.y;
	return place;
}

Flow<> KneeFinishSkill::Land()
{
	auto landing = Make<TweenedLandReactionData>();
	landing->FallAnimation = _model.LandAnimation;
	co_await Play<ReactionState>(std::move(landing));
}

// --- The web

void KneeFinishSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::WebSpawn)
		ShootWeb();
	else if (event == AnimatorEventsConfig::WebDespawn)
		DespawnWeb();
}

void KneeFinishSkill::ShootWeb()
{
	constexpr float Lifetime = 2; // seconds, at most
	// Removes an earlier web first, so that the skill holds one web and one subscription at a
	// time.
	DespawnWeb();
	SceneObject* chest = Target() ? Target()->Skin().GetBone(HumanBone::Chest) : nullptr;
	if (!chest)
		return;
	_web = rooftop::ShootWeb(_webs, Unit(), HumanBone::RightHand, *chest, Lifetime);
	// The enemy is held when the web reaches him, not when it is shot.
	if (_web)
		_webArrival = _web->OnSpawnComplete().Subscribe([this] { HoldEnemy(); });
}

void KneeFinishSkill::DespawnWeb()
{
	// Ended before the web goes, so that HoldEnemy can't be called by a web that is being removed.
	_webArrival.End();
	if (_web)
		_web->Despawn(true, false);
	_web = nullptr;
}

void KneeFinishSkill::HoldEnemy()
{
	IUnit* enemy = Target();
	if (!enemy)
		return;
	enemy->CombatManager().CanInterrupt(_model.BreakPriority);
	enemy->Movement().StopMove();
	SendDamage(*enemy, _model.WebImpactDamage);
}

void KneeFinishSkill::FinalizeSkill()
{
	// A web still on its way must not hold or hurt the enemy once the skill is over. The web
	// itself isn't removed here; its Lifetime limits it.
	_webArrival.End();
	Unit().Body().MoveToAnimator();
}

} // namespace rooftop
