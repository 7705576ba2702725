#pragma once

#include "engine/animation/AnimatorController.h"

namespace rooftop {

// A controller whose names have been looked up, once for all animators that follow it.
class AnimatorRules
{
public:
	static const AnimatorRules& Of(const std::shared_ptr<const AnimatorController>& controller);

	// Throws if a name in the controller leads nowhere.
	explicit AnimatorRules(const AnimatorController& controller);
	AnimatorRules(const AnimatorRules&) = delete;

	struct Parameter
	{
		int Hash = 0;
		float Value = 0;
		bool IsTrigger = false;
		bool IsAskedFor = false; // whether a condition asks for it
		std::uint32_t UsedBy = 0; // the layers in which a state has begun because of this trigger, a bit each
	};

	enum class Comparison
	{
		Equal,
		Above,
		Below,
	};

	struct Test
	{
		int Parameter; // its place in `Parameters`
		rooftop::AnimatorRules::Comparison Comparison;
		float Value;

		bool Holds(float value) const;
	};
	using Condition = std::vector<Test>;

	struct State;

	struct Transition
	{
		Condition When;
		const State* To;
	};

	struct State
	{
		const AnimatorState* Authored = nullptr;
		int NameHash = 0;
		Condition When;
		std::vector<Transition> Transitions;
		const State* Next = nullptr;
		int Variant = -1; // the places of these parameters
		int Pace = -1;
		int Turn = -1;
	};

	using Layer = std::vector<State>;

	static const State* Find(const Layer& layer, int nameHash);

	std::vector<Parameter> Parameters; // by hash, as they are in the beginning
	std::vector<Layer> Layers;

	// For each layer the states that may begin from any other one, and those of them that need no trigger.
	std::vector<std::vector<const State*>> FromAnywhere;
	std::vector<std::vector<const State*>> WithoutTrigger;

private:
	static const State& Get(const Layer& layer, const std::string& name);
	int FindParameter(std::string_view name) const;
	int FindFactor(const std::string& name) const;
	Condition Read(const AnimatorCondition& condition);

	const AnimatorController& _controller;
};

} // namespace rooftop
