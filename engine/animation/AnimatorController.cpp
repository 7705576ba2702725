#include "engine/animation/AnimatorController.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/animation/AnimatorKey.h"

namespace rooftop {

DESCRIBE(AnimatorParameter, Name, Kind, Default)
DESCRIBE(AnimatorTransition, To, When)
DESCRIBE_INTERFACE(AnimatorStateBehaviour)
DESCRIBE(AnimatorState, Name, Clip, When, Transitions, Next, Behaviours)
DESCRIBE(AnimatorLayer, Name, Weight, HasIkPass, States)
DESCRIBE(AnimatorController, Parameters, Layers)

namespace {

void CheckState(const AnimatorLayer& layer, const std::string& name)
{
	if (!layer.Find(AnimatorKey(name).Hash))
		throw ConfigurationException(Format("There is no state {0} to change to.", name));
}

void CheckCondition(const AnimatorController& controller, const AnimatorCondition& condition)
{
	for (const auto& [name, value] : condition)
	{
		auto parameter = std::find_if(controller.Parameters.begin(), controller.Parameters.end(),
			[&](const AnimatorParameter& parameter) { return parameter.Name == name; });
		if (parameter == controller.Parameters.end() || parameter->Kind == AnimatorParameterKind::Float)
			throw ConfigurationException(Format("There is no int, bool or trigger {0} to wait for.", name));
	}
}

} // namespace

const AnimatorState* AnimatorLayer::Find(int nameHash) const
{
	for (const AnimatorState& state : States)
		if (AnimatorKey(state.Name).Hash == nameHash)
			return &state;
	return nullptr;
}

void AnimatorController::Check()
{
	for (const AnimatorLayer& layer : Layers)
	{
		for (const AnimatorState& state : layer.States)
		{
			if (layer.Find(AnimatorKey(state.Name).Hash) != &state)
				throw ConfigurationException(Format("There is another state {0}.", state.Name));
			CheckCondition(*this, state.When);
			if (!state.Next.empty())
				CheckState(layer, state.Next);
			for (const AnimatorTransition& transition : state.Transitions)
			{
				CheckState(layer, transition.To);
				CheckCondition(*this, transition.When);
			}
		}
	}
}

} // namespace rooftop
