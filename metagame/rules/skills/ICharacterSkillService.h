/*
 * Fixes the owner id of the skill service to CharacterId.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "metagame/rules/skills/ISkillServiceBase.h"

namespace rooftop {

class ICharacterSkillService : public ISkillServiceBase<CharacterId> {};

} // namespace rooftop
