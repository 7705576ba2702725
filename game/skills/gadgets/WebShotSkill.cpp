/*
 * Shoots webs in time with animation events, one charge per shot, or spends the charges in one go
 * over several targets. OnBeforeUse sets _current, SkillSequence plays the matching animation, and
 * AnimatorEventsListener calls Fire when that animation reports a shot. Meanwhile TryContinue may
 * put a further request into _next, which BeginNext takes up once the animation wait is over.
 * FinalizeSkill clears both requests and lets charges come back.
 */
#include "game/skills/gadgets/WebShotSkill.h"

#include "base/AssertUtils.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/ReactionKinds.h"
#include "game/core/TryTo.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/active/SkillTargets.h"
#include "game/skills/ranged/FireShot.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/StatsUtility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SingleWebShootData, EventName, SpawnAnchor, SpawnSound, MuzzleFlashNameId, ProjectileKeyId, ProjectileSpeed,
	ProjectileRotationSpeed, Damage)
DESCRIBE_DERIVED(WebShotSkillModel, ActiveSkillModel, ShootAnimationDurationScale, ShootAllChargesButton, ShootAnimation,
	TakeAllAnimation, TakeAllShootEvent, ShootAllProjectileExcludeAttributes, ShootsWeb)
MAKES(WebShotSkillModel, WebShotSkill)

static bool IsStunned(const IUnit& unit) { return unit.State().Attributes().Has(UnitAttribute::Stunned); }

// At least one web is demanded because shooting all charges reads ShootsWeb[0] without a test.
void WebShotSkillModel::Check() const { AssertUtils::IsValidArg(!ShootsWeb.IsEmpty(), "ShootsWeb"); }

WebShotSkill::WebShotSkill(IUnit& unit, const WebShotSkillModel& model, const IConfigProviderService& configs)
	: GadgetSkill(unit, model, configs, StatsUtility::GadgetWebShotMaxCharges), _model(model)
{
}

// --- What the button asks for

WebShotSkill::Request WebShotSkill::Requested(ButtonState button) const
{
	return button == _model.ShootAllChargesButton ? Request::All : Request::One;
}

bool WebShotSkill::IsAllowed(ButtonState button) const
{
	// A single shot needs no upgrade; shooting all charges needs an upgrade value above 0.
	return Requested(button) == Request::One || GetUpgrade(StatsUtility::GadgetWebShotShootAllChargesAvailable) > 0;
}

bool WebShotSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return IsAllowed(button) && GadgetSkill::IsAvailable(family, button);
}

// Queues another shot while the skill runs. A fresh press must have been seen first, so a button
// still held from the first shot queues nothing. If Hold is a use trigger, Press sets the flag and
// returns false, then Hold queues a request and clears the flag, and the next request needs a new
// press. With no charge left even the press isn't remembered.
bool WebShotSkill::TryContinue(ButtonState button)
{
	if (GetCurrentCharges() < 1)
		return false;
	if (_wasButtonPress && IsAmong(button, UseTrigger()) && IsAllowed(button))
	{
		// A later request replaces one that is still waiting, so at most one shot is queued.
		_next = Requested(button);
		_wasButtonPress = false;
		return true;
	}
	_wasButtonPress |= button == ButtonState::Press;
	return false;
}

// --- The shots

void WebShotSkill::OnUse(ButtonState)
{
	if (IUnit* target = SelectedTarget())
		SetSkillTarget(std::make_unique<UnitSkillTarget>(*target, true));
	else
		TryInitTarget(nullptr);
	StartSkillSequence();
}

// The first pass uses the request from OnBeforeUse and takes no charge itself; for later passes
// BeginNext does that. The webs leave from the animator events while ShootOne or ShootAll waits.
Flow<> WebShotSkill::SkillSequence()
{
	for (bool goesOn = true; goesOn; goesOn = BeginNext())
	{
		TurnToSelected();
		if (_current == Request::All)
			co_await ShootAll();
		else
			co_await ShootOne();
	}
}

bool WebShotSkill::BeginNext()
{
	// _current must change before TakeCharge, which looks at it to decide whether to pay. Charges
	// are counted again because the shots since the request may have used them up.
	_current = std::exchange(_next, Request::None);
	if (_current == Request::None || GetCurrentCharges() < 1)
		return false;
	TrySearchTargets();
	TakeCharge();
	return true;
}

void WebShotSkill::TurnToSelected() const
{
	const IUnit* target = SelectedTarget();
	const Vector3 velocity = Unit().Body().Velocity();
	// The unit turns only when it has no horizontal speed; rising or falling doesn't matter.
	if (target && velocity.x == 0 && velocity.z == 0)
		Unit().Movement().LookAtTarget(target->Body().ColliderCenter(), true);
}

Flow<> WebShotSkill::ShootOne()
{
	// The wait is the duration from SetTrigger times the scale: 1.5 seconds at 0.8 give 1.2, so
	// the next shot can begin before the animation ends.
	co_await Seconds(Unit().Animator().SetTrigger(_model.ShootAnimation) * _model.ShootAnimationDurationScale);
}

Flow<> WebShotSkill::ShootAll()
{
	// Charging stops so that no charge comes back while they are being spent; FinalizeSkill starts
	// it again.
	StopCharging();
	_shootAllChargesIndex = 0;
	// The targets are picked once for the whole volley. If all of them are stunned already, the
	// webs go to them anyway.
	_shootAllChargesTargets = NotStunnedTargets();
	if (_shootAllChargesTargets.empty())
		_shootAllChargesTargets.assign(FoundTargets().begin(), FoundTargets().end());
	co_await StartTrigger(_model.TakeAllAnimation);
}

void WebShotSkill::AnimatorEventsListener(std::string_view event)
{
	// Each such event spends one charge and shoots one web, until the charges or the targets run
	// out. Other events fall through to the loop below.
	if (_current == Request::All && event == _model.TakeAllShootEvent)
	{
		if (_shootAllChargesTargets.empty() || GetCurrentCharges() < 1)
			return;
		SubtractCharge();
		// The index goes round the list: with three targets and five charges the webs go to 0, 1,
		// 2, 0, 1.
		const std::size_t next = static_cast<std::size_t>(_shootAllChargesIndex++) % _shootAllChargesTargets.size();
		return Fire(_model.ShootsWeb[0], _shootAllChargesTargets[next].Get());
	}
	// The loop doesn't stop at the first match, so two webs with the same event are both shot.
	for (const SingleWebShootData& web : _model.ShootsWeb)
		if (web.EventName == event)
		{
			Fire(web, SelectedTarget());
			GlobalAudioPlayer::PlaySFX(web.SpawnSound);
		}
}

void WebShotSkill::Fire(const SingleWebShootData& web, const IUnit* target)
{
	const auto damage = ConstructDamage(web.Damage);
	// The upgrade lengthens the first web reaction it finds and no other; damage without one stays
	// as it is.
	for (Owned<UnitReactionData>& reaction : damage->Reactions)
		if (auto* wrapping = dynamic_cast<WebDisableReactionData*>(reaction.Get()))
		{
			wrapping->DisableDuration += GetUpgrade(StatsUtility::GadgetWebShotStunDuration);
			break;
		}
	const Shot shot{.Projectile = web.ProjectileKeyId, .From = web.SpawnAnchor, .Speed = web.ProjectileSpeed,
		.RotationSpeed = web.ProjectileRotationSpeed};
	TryTo("shoot a web", [&] {
		Projectile* projectile = FireShot(Unit(), shot, *damage, AimAt(target));
		if (!projectile)
			throw KeyNotFoundException(Format("Projectile with key {0} not found!", web.ProjectileKeyId));
		if (_current == Request::All)
			projectile->SetExcludeAttributes(_model.ShootAllProjectileExcludeAttributes.Items());
	});
}

// --- Charges: all at once are taken shot by shot, and come back afterwards.

float WebShotSkill::ChargeCooldown() const
{
	// The upgrade is added, so it has to be negative to shorten the wait: 10 with -2 gives 8.
	return GadgetSkill::ChargeCooldown() + GetUpgrade(StatsUtility::GadgetWebShotChargeCooldown);
}

void WebShotSkill::TakeCharge()
{
	// A volley pays nothing here, because AnimatorEventsListener subtracts a charge for each of
	// its shots.
	if (_current != Request::All)
		GadgetSkill::TakeCharge();
}

void WebShotSkill::FinalizeSkill()
{
	// Nothing may carry over into the next use: a leftover _next would shoot again unasked, and a
	// leftover press would let a held button queue a shot.
	_current = _next = Request::None;
	_wasButtonPress = false;
	_shootAllChargesTargets.clear();
	StartCharging();
}

// --- Targets

std::vector<Ref<IUnit>> WebShotSkill::NotStunnedTargets() const
{
	std::vector<Ref<IUnit>> targets;
	// Keeps the order of FoundTargets, which SelectedTarget relies on when it takes the first.
	// Targets that are gone are dropped too.
	std::ranges::copy_if(FoundTargets(), std::back_inserter(targets),
		[](const Ref<IUnit>& target) { return target && !IsStunned(*target); });
	return targets;
}

IUnit* WebShotSkill::SelectedTarget() const
{
	const auto free = NotStunnedTargets();
	// May be null when nothing was found, so callers have to cope with that.
	return free.empty() ? FoundTarget() : free[0].Get();
}

} // namespace rooftop
