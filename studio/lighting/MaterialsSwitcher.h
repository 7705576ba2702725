#pragma once

#include "studio/lighting/Palette.h"
#include "studio/lighting/Switcher.h"

namespace rooftop {

struct Material;

// Blends properties of a material, for all who share it.
class MaterialsSwitcher : public Switcher<MaterialPreset>
{
public:
	std::shared_ptr<const rooftop::Material> Material;

	// Blends the properties that both presets have at the same place.
	void SetVisual(float val) override;

	void SetColor(const ShaderProperty& field, const Color& color) const;
	void SetFloat(const ShaderProperty& field, float value) const;

	// All properties that the material has now.
	List<MaterialColor> GetColorFields() const;
	List<MaterialFloat> GetFloatFields() const;

	DESCRIBED(MaterialsSwitcher)
};

} // namespace rooftop
