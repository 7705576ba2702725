#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/GadgetFamilyId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"
#include "base/records/Describe.h"

namespace rooftop {

// A piece of equipment of a hero, who can wear one of each family.
struct GadgetConfig
{
	GadgetId Id;
	GadgetFamilyId FamilyId;
	rooftop::CharacterId CharacterId;
	List<SkillId> DefaultSkills; // what the gadget starts with

	DESCRIBED(GadgetConfig)
};

} // namespace rooftop
