#include "game/skills/throws/WebThrowSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/combat/WeaponController.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/skills/throws/FindThrowables.h"
#include "game/skills/throws/WebThrowingBehaviours.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(WebThrowSkillModel, ActiveSkillModel, ThrowTargetType, EnvironmentMinMaxSearchRadius, WebShootTrigger,
	PullTrigger, RotateTrigger, MinRotation, PullAngle, RotateToThrowAngle, RotateDistance, CorrectDistanceDuration,
	RotateHeight, RotateWeaponHeight, RotateHeightCurve, EnemyStunnTrigger, EnemyPullTrigger, EnemyRotateLoopTrigger,
	RotateToThrowTrigger, ThrowTrigger, ExtraRotationDuration, ThrowHeightCurve, EnemyRotateToThrowTrigger, EnemyFallTrigger,
	ValidTargetDistance, ThrowDistance, MinimalThrowDistance, FallDamage, FallSplashDamage, KnockOffLayerMask, KnockOffDamage)
MAKES(WebThrowSkillModel, WebThrowSkill)

WebThrowSkill::WebThrowSkill(IUnit& unit, const WebThrowSkillModel& model, const IConfigProviderService& configs,
	IWebSpawner& webs, const ICameraManager& cameras)
	: AbstractWebSkill(unit, model, configs), _model(model), _webs(webs), _cameras(cameras), _stage(ThrowStage::Pull)
{
}

WebThrowSkill::~WebThrowSkill() = default;

bool WebThrowSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return AbstractWebSkill::IsAvailable(family, button) && HasSomethingToThrow();
}

// What somebody has conjured for an attack is gone as soon as that is broken off.
static bool HoldsHisOwn(const IUnit& enemy)
{
	const WeaponController* held = enemy.Weapons().CurrentWeapon();
	return held && std::ranges::count(enemy.Stats().Preset().Weapons, held->Preset()) > 0;
}

bool WebThrowSkill::HasSomethingToThrow()
{
	switch (_model.ThrowTargetType)
	{
		case ThrowTarget::EnvironmentItem:
			_throwableEnvironments = FindThrowables(Unit(), _model.EnvironmentMinMaxSearchRadius, _cameras.MainCamera());
			return !_throwableEnvironments.empty();
		case ThrowTarget::Weapon:
			return HoldsHisOwn(*SelectedEnemy())
				&& !SelectedEnemy()->State().Attributes().Has(UnitAttribute::IgnoreDropWeapon);
		default:
			return true;
	}
}

Flow<> WebThrowSkill::SkillSequence()
{
	_stage = ThrowStage::Pull;
	_behaviour = MakeWebThrow(*this, _model, *SelectedEnemy(), PickThrowable(_throwableEnvironments));
	if (!_behaviour)
	{
		Interrupt();
		co_return;
	}
	const std::shared_ptr<WebThrowingBehaviour> thrown = _behaviour; // kept alive, since its last blow may begin the next throw
	thrown->RemoveWeb = [this] { Web.LetGo(true); };
	if (_model.ThrowTargetType == ThrowTarget::EnvironmentItem)
	{
		co_await Play<TurnToTarget>(thrown->ThrowingObject());
		co_await StartTrigger(_model.WebShootTrigger);
	}
	else if (_model.ThrowTargetType == ThrowTarget::Weapon && thrown->ThrowingObject())
		Web.LeadTo(*thrown->ThrowingObject());
	_changes.SetGravity(Unit(), false);
	co_await Play<TurnToTarget>(thrown->ThrowingObject());
	co_await StartTrigger(_model.PullTrigger);
	co_await thrown->Pull();
	{
		UnitChanges rotating;
		rotating.DisableRootMotion(Unit());
		_stage = ThrowStage::Rotate;
		co_await thrown->Rotate();
	}
	_stage = ThrowStage::Throw;
	co_await thrown->Throw();
	co_await Play<TurnToTarget>(thrown->ThrowingObject());
}

void WebThrowSkill::AnimatorEventsListener(std::string_view event)
{
	SceneObject* thing = _behaviour ? _behaviour->ThrowingObject() : nullptr;
	if (event == AnimatorEventsConfig::WebSpawn && _model.ThrowTargetType == ThrowTarget::EnvironmentItem && thing)
		Web.Shoot(_webs, Unit(), *thing);
}

void WebThrowSkill::OnInterrupt()
{
	if (_behaviour)
		_behaviour->OnSkillInterrupt(_stage);
	AbstractWebSkill::OnInterrupt();
}

void WebThrowSkill::FinalizeSkill()
{
	_behaviour = nullptr;
	AbstractWebSkill::FinalizeSkill();
}

} // namespace rooftop
