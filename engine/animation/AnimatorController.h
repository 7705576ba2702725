#pragma once

#include "engine/animation/AnimationClip.h"

namespace rooftop {

class Animator;

enum class AnimatorParameterKind
{
	Float,
	Int,
	Bool,
	Trigger, // back to 0 as soon as a state has begun because of it
};

struct AnimatorParameter
{
	std::string Name;
	AnimatorParameterKind Kind = AnimatorParameterKind::Float;
	float Default = 0;

	DESCRIBED(AnimatorParameter)
};

// The values that parameters must have, a bool's true being 1. Numbers may also be asked to lie beyond a value,
// and floats must be: { "MovementSpeed above": 0.1, "MovementSpeed below": 4 }.
using AnimatorCondition = Map<std::string, float>;

struct AnimatorTransition
{
	std::string To;
	AnimatorCondition When = Empty;

	DESCRIBED(AnimatorTransition)
};

// Something that happens whenever an animator's state begins or ends. All animators share it.
class AnimatorStateBehaviour : public Polymorphic
{
public:
	virtual void Enter(Animator& animator, int layer) const = 0;
	virtual void Exit(Animator&, int) const {}

	DESCRIBED(AnimatorStateBehaviour)
};

struct AnimatorState
{
	std::string Name;
	std::shared_ptr<const AnimationClip> Clip;
	std::string VariantParameter;                 // a whole number; the variant under it plays instead of the clip
	Map<int, std::shared_ptr<const AnimationClip>> Variants = Empty;
	AnimatorCondition When;                       // it begins from any other state; absent means never
	List<AnimatorTransition> Transitions = Empty; // it leads to others, checked first
	std::string Next;                             // follows when its clip has ended
	std::string PaceParameter;                    // a parameter that multiplies the clip's speed
	std::string TurnParameter;                    // a parameter that multiplies how far the clip turns its player
	List<Owned<AnimatorStateBehaviour>> Behaviours = Empty;

	DESCRIBED(AnimatorState)
};

struct AnimatorLayer
{
	std::string Name;
	float Weight = 1;
	bool HasIkPass = false;
	List<AnimatorState> States = Empty; // it begins with the first

	DESCRIBED(AnimatorLayer)
};

// The rules by which animators change between clips.
//
//     "Parameters": [{ "Name": "Combo", "Kind": "Trigger" }, { "Name": "ComboId", "Kind": "Int" }],
//     "Layers": [{ "States": [
//         { "Name": "Idle", "Clip": "KorvexIdle" },
//         { "Name": "Combo", "VariantParameter": "ComboId", "Variants": { "0": "KorvexPunch", "1": "KorvexKick" },
//             "When": { "Combo": 1 }, "Next": "Idle" }
//     ] }]
struct AnimatorController
{
	List<AnimatorParameter> Parameters = Empty;
	List<AnimatorLayer> Layers = Empty;

	void Check();

	DESCRIBED(AnimatorController)
};

ENUM(AnimatorParameterKind, Float, Int, Bool, Trigger)

} // namespace rooftop
