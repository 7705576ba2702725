#pragma once

#include <memory>
#include <utility>

namespace rooftop {

// Lets a skill or a phase own its model. Authored models live as long as the game, but one that was made during the game would
// vanish under its skill.
template<class Thing, class Model>
std::shared_ptr<Thing> KeepModel(std::shared_ptr<const Model> model, std::shared_ptr<Thing> thing)
{
	auto both = std::make_shared<std::pair<std::shared_ptr<const Model>, std::shared_ptr<Thing>>>(
		std::move(model), std::move(thing));
	return {both, both->second.get()};
}

} // namespace rooftop
