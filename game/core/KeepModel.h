#pragma once

#include <memory>
#include <utility>

namespace rooftop {

// A skill or a phase, which now keeps its model for as long as it lives: one that was made at run time has no other owner.
template<class Thing, class Model>
std::shared_ptr<Thing> KeepModel(std::shared_ptr<const Model> model, std::shared_ptr<Thing> thing)
{
	auto both = std::make_shared<std::pair<std::shared_ptr<const Model>, std::shared_ptr<Thing>>>(
		std::move(model), std::move(thing));
	return {both, both->second.get()};
}

} // namespace rooftop
