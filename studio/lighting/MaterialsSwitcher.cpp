/*
 * Blends the colors and floats of a material between two presets. Both the setters and the getters
 * go through Live, so the getters list what the blend has written.
 */
#include "studio/lighting/MaterialsSwitcher.h"

#include "engine/assets/LiveAssets.h"
#include "engine/rendering/Material.h"

namespace rooftop {

DESCRIBE_DERIVED(MaterialsSwitcher, Component, Material)

void MaterialsSwitcher::SetVisual(float val)
{
	// Entries are paired by index and the property comes from the next preset, so both presets
	// need the same order. With 3 colors against 2, only the first 2 are blended.
	for (int i = 0; i < std::min(_prev.Colors.Count(), _next.Colors.Count()); ++i)
		SetColor(_next.Colors[i].ColorField, Lerp(_prev.Colors[i].Color, _next.Colors[i].Color, val));
	for (int i = 0; i < std::min(_prev.Floats.Count(), _next.Floats.Count()); ++i)
		SetFloat(_next.Floats[i].FloatField, Lerp(_prev.Floats[i].Value, _next.Floats[i].Value, val));
}

void MaterialsSwitcher::SetColor(const ShaderProperty& field, const Color& color) const
{
	Live(Material).Colors[field] = color;
}

void MaterialsSwitcher::SetFloat(const ShaderProperty& field, float value) const
{
	Live(Material).Floats[field] = value;
}

// The entries are copies in the order of the material's own container. That order matters if the
// list goes into a preset, because SetVisual pairs by place.
List<MaterialColor> MaterialsSwitcher::GetColorFields() const
{
	List<MaterialColor> fields = Empty;
	for (const auto& [field, color] : Live(Material).Colors)
		fields.Add({field, color});
	return fields;
}

List<MaterialFloat> MaterialsSwitcher::GetFloatFields() const
{
	List<MaterialFloat> fields = Empty;
	for (const auto& [field, value] : Live(Material).Floats)
		fields.Add({field, value});
	return fields;
}

} // namespace rooftop
