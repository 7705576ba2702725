/*
 * Extends the skill queries that heroes share with gadgets by one for a hero's ultimates.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "metagame/config/skills/ISkillConfigurationBase.h"

namespace rooftop {

class ICharacterSkillConfiguration : public IOwnedSkillConfigurationBase<CharacterId>
{
public:
	virtual const List<SkillId>& GetAllUltimates(CharacterId ownerId) const = 0; // in authored order
};

} // namespace rooftop
