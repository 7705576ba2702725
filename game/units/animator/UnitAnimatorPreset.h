#pragma once

#include "base/records/Describe.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

struct AnimationClip;
struct AnimatorController;

// A variant of a triggered animation. This is all that a new one needs:
//
//     { "Index": 2, "Clip": { "Name": "Hook", "Length": 0.6, "Events": [{ "Time": 0.25, "Method": "Check4Hit" }] } }
struct AnimationDuration
{
	int Index = 0;
	std::shared_ptr<const AnimationClip> Clip;
	std::optional<float> Duration;         // seconds for which the game waits; by default the clip's
	std::optional<float> DurationAfterHit; // the seconds after its last hit; by default from the clip's events

	float Seconds() const;
	float SecondsAfterHit() const;

	DESCRIBED(AnimationDuration)
};

// All variants of a trigger. It stands in a file of that name.
struct AnimationDurationsPack
{
	std::string TriggerName;
	List<AnimationDuration> Durations = Empty;

	const AnimationDuration* Find(int index) const;

	DESCRIBED(AnimationDurationsPack)
};

// Which animations units have and how long the game waits for each.
struct UnitAnimatorPreset
{
	std::shared_ptr<const AnimatorController> Controller; // how units stand, move and lie
	Owned<IUnitCondition> CanStartIdleAnimation;          // when idle units may do something special; absent means always
	List<int> DefaultHits = {0, 1};                       // for hits and deaths that name no variant
	List<int> DefaultDeaths = {0, 1};
	List<int> DefaultDefends = {0, 1, 2};                 // nothing reads these three
	List<int> DefaultEvasions = {0};
	List<int> DefaultStandUp = {0};

	// The asset that all units share.
	static std::shared_ptr<const UnitAnimatorPreset> Instance();

	// The controller, with a state for each trigger of all files. Added states can begin at any time.
	std::shared_ptr<const AnimatorController> FullController() const;

	// These return 0 and write an error to the log if there is no such variant.
	float GetDuration(std::string_view trigger, int index) const;
	float GetDurationAfterHit(std::string_view trigger, int index) const;

	// These return null and an empty text if there is no such variant.
	std::shared_ptr<const AnimationClip> GetClip(std::string_view trigger, int index) const;
	std::string_view GetAnimationName(std::string_view trigger, int index) const;

	static const AnimationDurationsPack* FindPack(std::string_view trigger);

	DESCRIBED(UnitAnimatorPreset)

private:
	static const AnimationDuration* Get(std::string_view trigger, int index);
};

} // namespace rooftop
