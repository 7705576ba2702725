/*
 * Declares the gadget side of the configuration: lookups by gadget id, and one from a hero to its
 * gadgets, for callers that know only IGadgetConfiguration.
 */
#pragma once

#include "metagame/config/gadgets/IGadgetConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct GadgetConfig;

class GadgetConfiguration final : public IGadgetConfiguration
{
public:
	explicit GadgetConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool IsExists(GadgetId gadgetId) const override;
	GadgetFamilyId GetFamily(GadgetId gadgetId) const override;
	CharacterId GetCharacter(GadgetId gadgetId) const override;
	const List<SkillId>& GetDefaultSkills(GadgetId gadgetId) const override;
	// Hands the caller a vector of its own, unlike GetDefaultSkills, which returns a reference.
	std::vector<GadgetId> GetCharacterGadgets(CharacterId characterId) const override;

private:
	const GadgetConfig& GetGadgetConfig(GadgetId gadgetId) const;

	// Held by reference and not owned, so the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
