/*
 * Counts the skills obtained for a gadget. Before a game state exists, the answer is 0 and the
 * skills aren't asked.
 */
#include "app/analytics/GadgetsAnalyticProvider.h"

#include "base/ids/GadgetId.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/skills/ISkillProvider.h"

namespace rooftop {

int GadgetsAnalyticProvider::OpenedGadgetUpgradeAmount(GadgetId gadgetId) const
{
	return _storage.IsStateExists() ? static_cast<int>(_skills.GetAllObtainedSkills(gadgetId).size()) : 0;
}

} // namespace rooftop
