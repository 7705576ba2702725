/*
 * Tells how many upgrades of a gadget the player has opened. It holds only references, so both
 * services must outlive it.
 */
#pragma once

namespace rooftop {

class IGameStateStorage;
class ISkillProvider;
struct GadgetId;

class GadgetsAnalyticProvider
{
public:
	GadgetsAnalyticProvider(const IGameStateStorage& storage, const ISkillProvider& skills)
		: _storage(storage), _skills(skills) {}

	int OpenedGadgetUpgradeAmount(GadgetId gadgetId) const;

private:
	const IGameStateStorage& _storage;
	const ISkillProvider& _skills;
};

} // namespace rooftop
