#pragma once

#include "base/maths/Vector3.h"
#include "game/skills/throws/ThrownThings.h"
#include "game/units/UnitChanges.h"

#include <functional>
#include <memory>

namespace rooftop {

class Curve;
class IActiveSkill;
class ThrowableEnvironment;
class WeaponController;
struct DamageObject;
struct WebThrowSkillModel;

enum class ThrowStage
{
	Pull = 0,
	Rotate = 1,
	Throw = 2,
};

// One throw by web: a thing goes around the hero on his web, and then flies. The skill plays the stages one after another. When
// this is destroyed, everything that it holds is free again.
class WebThrowingBehaviour
{
public:
	WebThrowingBehaviour(IActiveSkill& skill, const WebThrowSkillModel& model);
	virtual ~WebThrowingBehaviour() = default;

	virtual SceneObject* ThrowingObject() const = 0; // the thing that is thrown; null as soon as it is gone
	virtual Flow<> Pull() { co_return; }
	Flow<> Rotate();
	virtual Flow<> Throw() = 0;

	// The thing falls where it is. `stage` is the last one that has begun.
	virtual void OnSkillInterrupt(ThrowStage stage) = 0;

	std::function<void()> RemoveWeb; // called right before the thing flies

protected:
	virtual float RotateHeight() const;
	virtual float OneSpinDurationDivider() const { return 1; }
	virtual void RotateObjectPreparations() {}

	// Moves the thing around the hero by so many degrees, at the height that `Lift` has set. On its way it may knock others off.
	Flow<> Turn(float degrees, float seconds, bool knocksOff);
	void Lift(const Curve& heights, float seconds);

	Flow<> FlyToLand(float seconds);

	void Send(const DamageObject& hit, IUnit& target) const;
	void Splash(const Vector3& place) const; // hits everybody around this place

	IActiveSkill& _skill;
	IUnit& _hero;
	const WebThrowSkillModel& _model;
	UnitChanges _held; // taken back when the thing has landed
	ThrowTrail _trail;

private:
	void ShowRotation(float angle) const; // to testers, by the hero's `WebThrowDrawer`
	void Place(bool knocksOff);
	float Height() const;
	void KnockOffAttempt(const Vector3& chest, const Vector3& thing) const;

	Vector3 _landPosition;
	Vector3 _way;           // from the hero to the thing, before the first turn
	float _webLength = 0;
	float _pullSpeed = 0;
	float _angle = 0;
	float _ground = 0;

	const Curve* _heights = nullptr;
	float _liftDuration = 0;
	float _liftTime = 0;
};

// Makes the throw that the model's `ThrowTargetType` names. Null if there is nothing to throw.
std::shared_ptr<WebThrowingBehaviour> MakeWebThrow(
	IActiveSkill& skill, const WebThrowSkillModel& model, IUnit& enemy, ThrowableEnvironment* thing);

} // namespace rooftop
