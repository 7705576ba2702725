#pragma once

#include <memory>
#include <vector>

namespace rooftop {

class IAssetDatabase;
class Skill;
struct SkillComboViewModel;

// How a skill is used, step by step. One without steps works by itself.
std::vector<std::shared_ptr<SkillComboViewModel>> CombosOf(const Skill& skill, const IAssetDatabase& assets);

} // namespace rooftop
