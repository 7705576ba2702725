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

// One throw by web: what it holds goes around the hero on his web, and flies. The skill plays the stages one after another, and
// lets go of all of it with this.
class WebThrowingBehaviour
{
public:
	WebThrowingBehaviour(IActiveSkill& skill, const WebThrowSkillModel& model);
	virtual ~WebThrowingBehaviour() = default;

	virtual SceneObject* ThrowingObject() const = 0; // null as soon as it is gone
	virtual Flow<> Pull() { co_return; }
	Flow<> Rotate();
	virtual Flow<> Throw() = 0;

	// What was thrown falls where it is. A stage counts as begun until the next one is.
	virtual void OnSkillInterrupt(ThrowStage stage) = 0;

	std::function<void()> RemoveWeb; // it is about to fly

protected:
	virtual float RotateHeight() const;
	virtual float OneSpinDurationDivider() const { return 1; }
	virtual void RotateObjectPreparations() {}

	// Around the hero by so many degrees, and up and down along the curve, which may go on longer.
	Flow<> Turn(float degrees, float seconds);
	void Lift(const Curve& heights, float seconds);

	Flow<> FlyToLand(float seconds);

	void Send(const DamageObject& hit, IUnit& target) const;
	void Splash(const Vector3& place) const; // all whom it reaches

	IActiveSkill& _skill;
	IUnit& _hero;
	const WebThrowSkillModel& _model;
	UnitChanges _held; // until it flies no more
	ThrowTrail _trail;

private:
	void Place();
	float Height() const;
	void KnockOffAttempt(const Vector3& chest, const Vector3& thing) const;

	Vector3 _landPosition;
	Vector3 _way;           // to it, when it had not turned
	float _webLength = 0;
	float _pullSpeed = 0;
	float _angle = 0;
	float _ground = 0;

	const Curve* _heights = nullptr;
	float _liftDuration = 0;
	float _liftTime = 0;
};

// `ThrowTarget` says what it is. Null if there is no such thing.
std::shared_ptr<WebThrowingBehaviour> MakeWebThrow(
	IActiveSkill& skill, const WebThrowSkillModel& model, IUnit& enemy, ThrowableEnvironment* thing);

} // namespace rooftop
