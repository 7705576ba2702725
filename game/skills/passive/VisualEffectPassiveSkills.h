#pragma once

#include "engine/rendering/Material.h"
#include "engine/rendering/RenderFeature.h"
#include "game/skills/passive/AbstractPassiveSkill.h"

namespace rooftop {

class Camera;
class ICameraManager;
class SkinnedMeshRenderer;

// The bases of passive skills that can be seen on their unit's body. The skills themselves decide when.

// Draws the meshes of the unit, as they are at that moment, once more with another material.
class CameraEffectAbstractPassiveSkill : public AbstractPassiveSkill
{
protected:
	CameraEffectAbstractPassiveSkill(IUnit& unit, const PassiveSkillModel& model, const ICameraManager& cameras)
		: AbstractPassiveSkill(unit, model), _cameras(cameras) {}

	virtual std::shared_ptr<const rooftop::Material> Material() const = 0;
	virtual DrawEvent CameraEvent() const = 0;

	void ActivateEffect();
	void DisableEffect();

private:
	const ICameraManager& _cameras;
	Ref<Camera> _camera;
	std::shared_ptr<const DrawList> _drawn; // null while it isn't seen
	DrawEvent _event{};
};

// Adds a material to the unit's skin.
class AddMaterialAbstractPassiveSkill : public AbstractPassiveSkill
{
protected:
	using AbstractPassiveSkill::AbstractPassiveSkill;

	virtual std::shared_ptr<const rooftop::Material> Material() const = 0;

	void ActivateEffect();
	void DisableEffect();

private:
	std::shared_ptr<const rooftop::Material> _currentMaterial; // null while it isn't seen
	std::vector<Ref<SkinnedMeshRenderer>> _covered;            // the meshes that have the material now
};

} // namespace rooftop
