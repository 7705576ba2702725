#pragma once

#include <memory>
#include <utility>

namespace rooftop {

// The skill, which now keeps its model for as long as it lives: one that was made at run time has no other owner.
template<class Skill, class Model>
std::shared_ptr<Skill> KeepModel(std::shared_ptr<const Model> model, std::shared_ptr<Skill> skill)
{
	auto both = std::make_shared<std::pair<std::shared_ptr<const Model>, std::shared_ptr<Skill>>>(
		std::move(model), std::move(skill));
	return {both, both->second.get()};
}

} // namespace rooftop
