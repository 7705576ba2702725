/*
 * Fixes the owner id of the skill tree to GadgetId.
 */
#pragma once

#include "base/ids/GadgetId.h"
#include "metagame/rules/skills/ISkillTreeModelBase.h"

namespace rooftop {

class IGadgetSkillTreeModel : public ISkillTreeModelBase<GadgetId> {};

} // namespace rooftop
