/*
 * Fixes the owner id of the skill tree to CharacterId.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "metagame/rules/skills/ISkillTreeModelBase.h"

namespace rooftop {

class ICharacterSkillTreeModel : public ISkillTreeModelBase<CharacterId> {};

} // namespace rooftop
