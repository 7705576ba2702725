/*
 * Hangs equipment on the bones of a unit's skin and remembers it in `_worn`. `Equip` looks up the
 * item for the unit's preset and skin, and `Attach` creates the object on its bone. An object may
 * vanish by other means than `Remove`, so an entry counts just while its `Thing` is there.
 */
#include "game/combat/weapons/UnitEquipment.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/EquipmentSetConfig.h"
#include "game/core/IAssetDatabase.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "studio/scene/IGameObjectFactory.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(UnitEquipment, UnitComponent)

void UnitEquipment::Construct(const IAssetDatabase& assets, IGameObjectFactory& objects, const EquipmentSetConfig& set)
{
	_assets = &assets;
	_objects = &objects;
	_set = &set;
}

void UnitEquipment::Equip(EquipmentId equipment)
{
	if (!CanEquip(equipment))
		return;
	const UnitSkin& skin = Unit().Skin();
	const EquipmentItemConfig* item =
		_set->GetEquipmentItemConfig(equipment, Unit().Stats().Preset().Id, skin.CharacterSkinId());
	SceneObject* bone = item ? skin.GetBone(item->Bone) : nullptr;
	// Without an item or a bone for this skin nothing is recorded, so the same equipment can be
	// tried again later.
	if (bone)
		_worn.push_back({equipment, Attach(*item, *bone)});
}

SceneObject& UnitEquipment::Attach(const EquipmentItemConfig& item, SceneObject& bone) const
{
	SceneObject& thing = _objects->Instantiate(*_assets->GetGameObject(item.ObjectAssetId), false);
	thing.SetParent(&bone, Placing::KeepLocal);
	thing.SetLocal({item.Position, Quaternion::FromEuler(item.Rotation), item.Scale});
	return thing;
}

void UnitEquipment::Remove(EquipmentId equipment)
{
	std::erase_if(_worn, [&](const Worn& worn) {
		if (worn.Thing && worn.Id == equipment)
			worn.Thing->Destroy();
		// Goes by the thing and not by the id, so entries whose object is already gone are swept
		// out too, whichever id was asked for.
		return !worn.Thing;
	});
}

bool UnitEquipment::CanEquip(EquipmentId equipment) const
{
	return std::ranges::none_of(_worn, [&](const Worn& worn) { return worn.Thing && worn.Id == equipment; });
}

std::vector<EquipmentId> UnitEquipment::GetEquipment() const
{
	std::vector<EquipmentId> all;
	for (const Worn& worn : _worn)
		if (worn.Thing)
			all.push_back(worn.Id);
	return all;
}

} // namespace rooftop
