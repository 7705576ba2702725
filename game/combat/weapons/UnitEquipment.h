/*
 * Declares the part of a unit that puts equipment on and takes it off by id, and keeps a list that
 * ties each worn id to its scene object.
 */
#pragma once

#include "game/combat/IUnitEquipment.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

class IAssetDatabase;
class IGameObjectFactory;
struct EquipmentItemConfig;
struct EquipmentSetConfig;

class UnitEquipment final : public UnitComponent, public IUnitEquipment
{
public:
	void Construct(const IAssetDatabase& assets, IGameObjectFactory& objects, const EquipmentSetConfig& set);

	void Equip(EquipmentId equipment) override;
	void Remove(EquipmentId equipment) override;
	bool CanEquip(EquipmentId equipment) const override;
	std::vector<EquipmentId> GetEquipment() const override;

	DESCRIBED(UnitEquipment)

private:
	// Another skin takes along what hung on its bones: that isn't worn any more.
	struct Worn
	{
		EquipmentId Id;
		Ref<SceneObject> Thing;
	};

	SceneObject& Attach(const EquipmentItemConfig& item, SceneObject& bone) const;

	// These start as null and own nothing, so whatever they point to has to outlive this
	// component.
	const IAssetDatabase* _assets = nullptr;
	IGameObjectFactory* _objects = nullptr;
	const EquipmentSetConfig* _set = nullptr;
	std::vector<Worn> _worn;
};

} // namespace rooftop
