/*
 * Binds the shared skill queries to gadgets as owners, adding none.
 */
#pragma once

#include "base/ids/GadgetId.h"
#include "metagame/config/skills/ISkillConfigurationBase.h"

namespace rooftop {

class IGadgetSkillConfiguration : public IOwnedSkillConfigurationBase<GadgetId> {};

} // namespace rooftop
