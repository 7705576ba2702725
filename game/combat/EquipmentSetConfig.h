#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/ids/EquipmentId.h"
#include "base/ids/GameObjectAssetId.h"
#include "base/ids/UnitId.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

enum class HumanBone;

// How one kind of unit wears a thing: on which bone, and where on that. Angles are degrees.
struct EquipmentItemConfig
{
	EquipmentId Id;
	rooftop::UnitId UnitId;
	CharacterSkinId SkinId; // only matters if the unit has several entries for this thing
	GameObjectAssetId ObjectAssetId;
	HumanBone Bone{};
	Vector3 Position;
	Vector3 Rotation;
	Vector3 Scale = Vector3::One;

	DESCRIBED(EquipmentItemConfig)
};

// All that heroes may wear.
struct EquipmentSetConfig
{
	List<EquipmentItemConfig> Items = Empty;

	// Null if there is no such thing for this unit, or for this skin. Two entries for one skin are an error.
	const EquipmentItemConfig* GetEquipmentItemConfig(EquipmentId equipmentId, UnitId unitId, CharacterSkinId skinId) const;

	DESCRIBED(EquipmentSetConfig)
};

} // namespace rooftop
