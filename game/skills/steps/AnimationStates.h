#pragma once

#include "base/events/Event.h"
#include "base/events/Subscription.h"
#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "engine/tween/Tween.h"
#include "game/combat/UnitReactionData.h"
#include "game/skills/active/SkillStateMachine.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/UnitChanges.h"

#include <string_view>

namespace rooftop {

struct DamageObject;

// Plays an animation to its end, or only a part of it. Whoever subscribes hears the events of its clip, by the names in
// `AnimatorEventsConfig`:
//
//     auto throwing = StateMachine().Enter<PlayAnimation>(_model.Throw);
//     const Subscription release = throwing->HandleTrigger().Subscribe([this](std::string_view event) { Release(event); });
//     co_await throwing->Play();
class PlayAnimation : public BaseSkillState
{
public:
	PlayAnimation(IUnit& unit, AnimatorTriggerInfo trigger, float durationScale = 1);

	const Event<std::string_view>& HandleTrigger() const { return _handleTrigger; }

	Flow<> Play() override;
	void Exit() override { _animatorEvents.End(); }

protected:
	virtual void AnimatorEventsListener(std::string_view event) { _handleTrigger.Tell(event); }

	const AnimatorTriggerInfo _trigger;

private:
	const float _durationScale;
	Event<std::string_view> _handleTrigger;
	Subscription _animatorEvents;
};

// Strikes one target whenever the clip says so.
class DamageAnimation : public PlayAnimation
{
public:
	DamageAnimation(IUnit& unit, IUnit& target, std::shared_ptr<const DamageObject> damage, AnimatorTriggerInfo trigger);

private:
	void AnimatorEventsListener(std::string_view event) override;

	const Ref<IUnit> _target;
	const std::shared_ptr<const DamageObject> _damage;
};

struct JumpAnimationSettings
{
	AnimatorTriggerInfo Trigger;
	Vector3 EnabledAxis; // along axes that aren't 0 here the unit moves only when the animation is over
	Curve HeightCurve = Curve::Steady();   // how much of the way up, and of the way along x, is done
	Curve DistanceCurve = Curve::Steady();

	DESCRIBED(JumpAnimationSettings)
};

// Moves the unit to a place while an animation plays.
class JumpAnimation : public PlayAnimation
{
public:
	JumpAnimation(IUnit& unit, const JumpAnimationSettings& settings, const Vector3& position);

	Flow<> Play() override;
	void Exit() override;

private:
	const JumpAnimationSettings& _settings;
	const Vector3 _position;
	Tween _x, _y, _z;
	UnitChanges _changes;
};

// Sends the unit through a reaction, such as a landing.
class ReactionState : public BaseSkillState
{
public:
	ReactionState(IUnit& unit, Owned<UnitReactionData> reaction) : BaseSkillState(unit), _reaction(std::move(reaction)) {}

	Flow<> Play() override;

private:
	Owned<UnitReactionData> _reaction;
};

} // namespace rooftop
