/*
 * Lays a glow over the unit through the camera effect of the base class. Activation switches the
 * effect on and starts a routine that moves the material's visibility along a curve, frame by
 * frame; the last value stays until the skill ends.
 */
#include "game/skills/passive/EnergyShieldEffectPassiveSkill.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/core/GameTime.h"
#include "game/skills/passive/VisualEffectPassiveSkills.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

namespace {

class EnergyShieldEffectPassiveSkill final : public CameraEffectAbstractPassiveSkill
{
public:
	// The material is copied because `Appear` writes to it, which would otherwise change the
	// shared asset and the glow of other units.
	EnergyShieldEffectPassiveSkill(
		IUnit& unit, const EnergyShieldEffectPassiveSkillModel& model, const ICameraManager& cameras)
		: CameraEffectAbstractPassiveSkill(unit, model, cameras), _model(model),
		  _material(std::make_shared<rooftop::Material>(*model.Material)) {}

private:
	std::shared_ptr<const rooftop::Material> Material() const override { return _material; }
	DrawEvent CameraEvent() const override { return DrawEvent::AfterTransparents; }

	void EnableOnUnit() override
	{
		ActivateEffect();
		_effectRoutine.Start(Appear());
	}

	void DisableOnUnit() override
	{
		// Stopped before the effect goes, so that the routine doesn't go on writing to the
		// material.
		_effectRoutine.Stop();
		DisableEffect();
	}

	Flow<> Appear()
	{
		static const ShaderProperty EffectVisibility("_EffectVisibility");
		static const ShaderProperty EffectColor("_Color");
		_material->Colors[EffectColor] = _model.Color;
		// The curve runs over shares of the duration: 0.5 of 2 seconds reads it at 0.25. With a
		// duration of zero the loop is skipped, and with it the division.
		for (float time = 0; time < _model.AppearDuration; time += FrameTime())
		{
			_material->Floats[EffectVisibility] = _model.AppearIntensity.Evaluate(time / _model.AppearDuration);
			co_await NextFrame();
		}
	}

	const EnergyShieldEffectPassiveSkillModel& _model;
	const std::shared_ptr<rooftop::Material> _material;
	CoroutineContainer _effectRoutine;
};

} // namespace

DESCRIBE_DERIVED(EnergyShieldEffectPassiveSkillModel, PassiveSkillModel, AppearDuration, AppearIntensity, Color, Material)

std::shared_ptr<IPassiveSkill> EnergyShieldEffectPassiveSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	// The constructor copies the material, so it must be there by then.
	AssertUtils::NotNull(Material, "Material");
	return services.Create<EnergyShieldEffectPassiveSkill>(unit, *this);
}

} // namespace rooftop
