/*
 * Finds how a unit wears a thing, by thing and unit first, and by skin only if several entries are
 * left. The result points into Items, so it holds only until that list changes.
 */
#include "game/combat/EquipmentSetConfig.h"

#include "base/AssertUtils.h"
#include "engine/animation/HumanBone.h"
#include "engine/assets/ContentRule.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(EquipmentItemConfig, Id, UnitId, SkinId, ObjectAssetId, Bone, Position, Rotation, Scale)
RULE(EquipmentItemConfig, Id, Defines("equipment"))
DESCRIBE(EquipmentSetConfig, Items)

const EquipmentItemConfig* EquipmentSetConfig::GetEquipmentItemConfig(
	EquipmentId equipmentId, UnitId unitId, CharacterSkinId skinId) const
{
	AssertUtils::NotEmpty(equipmentId, "equipmentId");
	AssertUtils::NotEmpty(unitId, "unitId");
	std::vector<const EquipmentItemConfig*> found;
	for (const EquipmentItemConfig& item : Items)
		if (item.Id == equipmentId && item.UnitId == unitId)
			found.push_back(&item);
	// A lone entry fits every skin, even if it names another one.
	if (found.size() == 1)
		return found.front();
	// With entries for skins A and B, asking for C gives null.
	std::erase_if(found, [&](const EquipmentItemConfig* item) { return item->SkinId != skinId; });
	if (found.size() > 1)
		throw InvalidOperationException(
			Format("{0} has several {1} for the skin {2}.", unitId, equipmentId, skinId));
	return found.empty() ? nullptr : found.front();
}

} // namespace rooftop
