/*
 * Turns a controller's names into places and pointers, so that animators compare numbers instead
 * of texts while they play. Of builds the rules on a controller's first use and hands the same
 * ones to all who ask in that context. The constructor reads parameters first, then each layer's
 * states, then what leads from state to state, as each step looks up what the one before has
 * stored.
 */
#include "engine/animation/AnimatorRules.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/animation/AnimatorKey.h"

#include <unordered_map>

namespace rooftop {

const AnimatorRules& AnimatorRules::Of(const std::shared_ptr<const AnimatorController>& controller)
{
	struct Known
	{
		std::shared_ptr<const AnimatorController> Controller; // kept, so that no other controller gets its address
		std::unique_ptr<AnimatorRules> Rules;
	};
	struct OfContext
	{
		std::unordered_map<const AnimatorController*, Known> All;
	};
	// A constructor that throws leaves the entry without rules, so the next call tries again.
	// Animators keep the address of the rules, which stays the same when the map grows.
	Known& known = Context::Current().Get<OfContext>().All[controller.get()];
	if (!known.Rules)
		known = {controller, std::make_unique<AnimatorRules>(*controller)};
	return *known.Rules;
}

AnimatorRules::AnimatorRules(const AnimatorController& controller) : _controller(controller)
{
	for (const AnimatorParameter& parameter : controller.Parameters)
		Parameters.push_back({.Hash = AnimatorKey(parameter.Name).Hash,
			.Value = parameter.Default,
			.IsTrigger = parameter.Kind == AnimatorParameterKind::Trigger});
	// Sorted before any place is taken, since tests and factors store places in this list and
	// animators search it by hash.
	std::ranges::sort(Parameters, {}, &Parameter::Hash);

	Layers.resize(controller.Layers.Count());
	FromAnywhere.resize(Layers.size());
	WithoutTrigger.resize(Layers.size());
	for (int i = 0; i < controller.Layers.Count(); ++i)
	{
		Layer& layer = Layers[i];
		for (const AnimatorState& state : controller.Layers[i].States)
		{
			const int hash = AnimatorKey(state.Name).Hash;
			if (Find(layer, hash))
				throw ConfigurationException(Format("There is another state {0}.", state.Name));
			layer.push_back({.Authored = &state, .NameHash = hash});
		}
		// A second pass, because a state may lead to one further down, and because pointers into
		// the layer hold only once it has stopped growing.
		for (State& state : layer)
		{
			state.When = Read(state.Authored->When);
			for (const AnimatorTransition& transition : state.Authored->Transitions)
				state.Transitions.push_back({Read(transition.When), &Get(layer, transition.To)});
			if (!state.Authored->Next.empty())
				state.Next = &Get(layer, state.Authored->Next);
			state.Variant = FindFactor(state.Authored->VariantParameter);
			// A new variant changes the clip, so the rules must look again when this parameter
			// changes. Pace and turn are simply read in each frame.
			if (state.Variant >= 0)
				Parameters[state.Variant].IsAskedFor = true;
			state.Pace = FindFactor(state.Authored->PaceParameter);
			state.Turn = FindFactor(state.Authored->TurnParameter);
			// A When that is present but empty has no tests: such a state goes into both lists and
			// may begin from any other.
			if (state.Authored->When.IsAbsent())
				continue;
			FromAnywhere[i].push_back(&state);
			if (std::ranges::none_of(state.When, [&](const Test& test) { return Parameters[test.Parameter].IsTrigger; }))
				WithoutTrigger[i].push_back(&state);
		}
	}
}

const AnimatorRules::State* AnimatorRules::Find(const Layer& layer, int nameHash)
{
	const auto found = std::ranges::find(layer, nameHash, &State::NameHash);
	return found == layer.end() ? nullptr : &*found;
}

const AnimatorRules::State& AnimatorRules::Get(const Layer& layer, const std::string& name)
{
	if (const State* state = Find(layer, AnimatorKey(name).Hash))
		return *state;
	throw ConfigurationException(Format("There is no state {0} to change to.", name));
}

int AnimatorRules::FindParameter(std::string_view name) const
{
	const auto found = std::ranges::find(Parameters, AnimatorKey(name).Hash, &Parameter::Hash);
	if (found == Parameters.end())
		throw ConfigurationException(Format("There is no parameter {0}.", name));
	return static_cast<int>(found - Parameters.begin());
}

// An empty name means no factor and gives -1, while an unknown one throws.
int AnimatorRules::FindFactor(const std::string& name) const { return name.empty() ? -1 : FindParameter(name); }

AnimatorRules::Condition AnimatorRules::Read(const AnimatorCondition& condition)
{
	Condition tests;
	for (const auto& [text, value] : condition)
	{
		std::string_view name = text;
		Comparison comparison = Comparison::Equal;
		// "MovementSpeed above" with 0.1 becomes a test of MovementSpeed for more than 0.1.
		for (const auto& [word, meant] : {std::pair(" above", Comparison::Above), {" below", Comparison::Below}})
			if (name.ends_with(word))
			{
				name.remove_suffix(std::string_view(word).size());
				comparison = meant;
			}
		const int parameter = FindParameter(name);
		const auto isFloat = [&](const AnimatorParameter& authored) {
			return authored.Name == name && authored.Kind == AnimatorParameterKind::Float;
		};
		if (comparison == Comparison::Equal && std::ranges::any_of(_controller.Parameters, isFloat))
			throw ConfigurationException(
				Format("The float {0} is hardly ever exactly {1}: say \"{0} above\" or \"{0} below\".", name, value));
		// Without this mark, SetFloat would not have the rules look at the condition again.
		Parameters[parameter].IsAskedFor = true;
		tests.push_back({parameter, comparison, value});
	}
	return tests;
}

bool AnimatorRules::Test::Holds(float value) const
{
	// Both limits are strict, so a value of exactly 0.1 is neither above nor below 0.1.
	switch (Comparison)
	{
		case Comparison::Above: return value > Value;
		case Comparison::Below: return value < Value;
		default: return value == Value;
	}
}

} // namespace rooftop
