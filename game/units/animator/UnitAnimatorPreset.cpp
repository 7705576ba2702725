/*
 * Joins the animation packs of all files into one animator controller, and tells how long each
 * variant lasts and which clip it plays. Questions about a variant first find the pack by its
 * trigger and then the variant by its index. FullController does the joining once for each preset
 * in a context and hands out the same result afterwards. Join works on a copy, so the preset's own
 * controller stays as it was loaded.
 */
#include "game/units/animator/UnitAnimatorPreset.h"

#include "base/Context.h"
#include "base/Log.h"
#include "base/records/Copy.h"
#include "base/text/Format.h"
#include "engine/animation/AnimatorController.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentRule.h"

#include <algorithm>
#include <unordered_map>

namespace rooftop {

DESCRIBE(AnimationDuration, Index, Clip, Duration, DurationAfterHit)
RULE(AnimationDuration, Index, AtLeast(0))
DESCRIBE(AnimationDurationsPack, TriggerName, Durations)
RULE(AnimationDurationsPack, TriggerName, Defines("animation of units"))
RULE(AnimationDurationsPack, Durations, Needed())
DESCRIBE(UnitAnimatorPreset, Controller, CanStartIdleAnimation, DefaultHits, DefaultDeaths, DefaultDefends, DefaultEvasions,
	DefaultStandUp)
RULE(UnitAnimatorPreset, Controller, Needed())

namespace {

// Dead units stay down, whatever is triggered.
constexpr const char* deathParameter = "Death";

void AddParameter(AnimatorController& controller, const std::string& name, AnimatorParameterKind kind)
{
	// A parameter that the controller already has is kept as it is, so names stay unique and
	// joining can't change its kind.
	if (std::ranges::find(controller.Parameters, name, &AnimatorParameter::Name) == controller.Parameters.end())
		controller.Parameters.Add({.Name = name, .Kind = kind});
}

AnimatorState& FindOrAddState(AnimatorController& controller, const std::string& trigger, const std::string& variant)
{
	AddParameter(controller, trigger, AnimatorParameterKind::Trigger);
	AddParameter(controller, variant, AnimatorParameterKind::Int);
	List<AnimatorState>& states = controller.Layers[0].States;
	// States are matched by their variant parameter and not by name. One that the base controller
	// already has thus keeps its own conditions and only receives the clips.
	if (auto found = std::ranges::find(states, variant, &AnimatorState::VariantParameter); found != states.end())
		return *found;
	AnimatorState state;
	state.Name = trigger;
	state.VariantParameter = variant;
	state.When = {{trigger, 1.0f}, {deathParameter, 0.0f}};
	// The layer's first state follows, so the base controller must already have one there.
	state.Next = states[0].Name;
	return states.Add(std::move(state));
}

std::shared_ptr<const AnimatorController> Join(const UnitAnimatorPreset& preset)
{
	Owned<AnimatorController> joined = CopyOf(*preset.Controller);
	// Added ahead of the packs, since the condition of each added state refers to it.
	AddParameter(*joined, deathParameter, AnimatorParameterKind::Bool);
	for (const auto& pack : Assets::Current().All<AnimationDurationsPack>())
	{
		// A pack "Attack" gets the trigger "Attack" and the number "AttackId". Its variant with
		// index 2 is stored under 2, the value of "AttackId" that selects it.
		AnimatorState& state = FindOrAddState(*joined, pack->TriggerName, pack->TriggerName + "Id");
		for (const AnimationDuration& variant : pack->Durations)
			state.Variants[variant.Index] = variant.Clip;
	}
	return joined.Share();
}

} // namespace

float AnimationDuration::Seconds() const
{
	// What counts is whether a duration is given, so an explicit 0 wins over the length of the
	// clip. With neither there is no wait.
	return Duration ? *Duration : Clip ? Clip->Length : 0;
}

float AnimationDuration::SecondsAfterHit() const
{
	if (DurationAfterHit)
		return *DurationAfterHit;
	// Each matching event overwrites the one before, so the last in the list counts; the prefix
	// also covers the start, end and stop of a hit. A clip of 0.6 seconds with a hit at 0.25 gives
	// 0.35, but with a Duration of 0.5 it gives 0.25. A clip without hits gives 0.
	float after = 0;
	if (Clip)
		for (const ClipEvent& event : Clip->Events)
			if (event.Method.starts_with("Check4Hit"))
				after = Seconds() - event.Time;
	return after;
}

const AnimationDuration* AnimationDurationsPack::Find(int index) const
{
	const auto found = std::ranges::find(Durations, index, &AnimationDuration::Index);
	return found == Durations.end() ? nullptr : &*found;
}

std::shared_ptr<const UnitAnimatorPreset> UnitAnimatorPreset::Instance()
{
	return Assets::Current().Get<UnitAnimatorPreset>("UnitAnimatorPreset");
}

std::shared_ptr<const AnimatorController> UnitAnimatorPreset::FullController() const
{
	struct Joined
	{
		std::unordered_map<const UnitAnimatorPreset*, std::shared_ptr<const AnimatorController>> Controllers;
	};
	// This is a reference into the map, so the assignment below also fills the cache.
	std::shared_ptr<const AnimatorController>& known = Context::Current().Get<Joined>().Controllers[this];
	if (!known)
		known = Join(*this);
	return known;
}

const AnimationDurationsPack* UnitAnimatorPreset::FindPack(std::string_view trigger)
{
	return Assets::Current().Find<AnimationDurationsPack>(trigger).get(); // which lives as long as the assets
}

const AnimationDuration* UnitAnimatorPreset::Get(std::string_view trigger, int index)
{
	const AnimationDurationsPack* pack = FindPack(trigger);
	const AnimationDuration* variant = pack ? pack->Find(index) : nullptr;
	// A missing variant is logged and not thrown, so the caller merely goes on with a time of 0.
	if (!variant)
		Log::Current().Write(LogType::Error, Format("Trigger {0} {1} not inited in animator preset", trigger, index));
	return variant;
}

float UnitAnimatorPreset::GetDuration(std::string_view trigger, int index) const
{
	const AnimationDuration* variant = Get(trigger, index);
	return variant ? variant->Seconds() : 0;
}

float UnitAnimatorPreset::GetDurationAfterHit(std::string_view trigger, int index) const
{
	const AnimationDuration* variant = Get(trigger, index);
	return variant ? variant->SecondsAfterHit() : 0;
}

std::shared_ptr<const AnimationClip> UnitAnimatorPreset::GetClip(std::string_view trigger, int index) const
{
	// Doesn't go through Get, so asking for a clip that isn't there leaves no error in the log.
	const AnimationDurationsPack* pack = FindPack(trigger);
	const AnimationDuration* variant = pack ? pack->Find(index) : nullptr;
	return variant ? variant->Clip : nullptr;
}

std::string_view UnitAnimatorPreset::GetAnimationName(std::string_view trigger, int index) const
{
	const std::shared_ptr<const AnimationClip> clip = GetClip(trigger, index);
	// The text belongs to the clip, which its pack keeps alive after the local pointer is gone.
	return clip ? std::string_view(clip->Name) : std::string_view();
}

} // namespace rooftop
