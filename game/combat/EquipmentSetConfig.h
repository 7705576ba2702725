#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/ids/EquipmentId.h"
#include "base/ids/GameObjectAssetId.h"
#include "base/ids/UnitId.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

enum class HumanBone;

// A thing as one kind of unit wears it: where on which bone it hangs. Angles are degrees.
struct EquipmentItemConfig
{
	EquipmentId Id;
	rooftop::UnitId UnitId;
	CharacterSkinId SkinId; // asked only where the unit has several of this thing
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

	// Null if there is none for him, or none for this skin. Two for one skin are an error.
	const EquipmentItemConfig* GetEquipmentItemConfig(EquipmentId equipmentId, UnitId unitId, CharacterSkinId skinId) const;

	DESCRIBED(EquipmentSetConfig)
};

} // namespace rooftop
