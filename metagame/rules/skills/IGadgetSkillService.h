/*
 * Fixes the owner id of the skill service to GadgetId.
 */
#pragma once

#include "base/ids/GadgetId.h"
#include "metagame/rules/skills/ISkillServiceBase.h"

namespace rooftop {

class IGadgetSkillService : public ISkillServiceBase<GadgetId> {};

} // namespace rooftop
