/*
 * Hands the parts of two palettes to the switchers of a street, then moves them together by one
 * value. Prepare tells them what they leave and what they go to; SetVisual passes the value on.
 * SaveToPalette goes the other way and reads the scene back into a palette. Ambient, Light and
 * Lamps must be set, while the materials in the table may be missing.
 */
#include "game/city/CityVisualProvider.h"

#include "base/records/Json.h"
#include "engine/rendering/Light.h"
#include "engine/rendering/RenderSettings.h"
#include "engine/scene/SceneObject.h"
#include "studio/DevLogs.h"
#include "studio/lighting/AmbientSwitcher.h"
#include "studio/lighting/DirectionLightSwitcher.h"
#include "studio/lighting/FlashLampSwitcher.h"
#include "studio/lighting/MaterialsSwitcher.h"

namespace rooftop {

DESCRIBE_DERIVED(CityVisualProvider, VisualProvider, Ambient, Light, Lamps, Skybox, RoadSteam,
	CarsFlashlights, LampFlashlight)

namespace {

// Pairs a switcher with its preset by pointers to members, so that one row in the table is enough
// for a material to be prepared, moved and saved.
struct MaterialPart
{
	Ref<MaterialsSwitcher> CityVisualProvider::*Switcher;
	MaterialPreset Palette::*Preset;
};

constexpr MaterialPart materials[] = {
	{&CityVisualProvider::Skybox, &Palette::Skybox},
	{&CityVisualProvider::RoadSteam, &Palette::RoadSteam},
	{&CityVisualProvider::CarsFlashlights, &Palette::CarsFlashlights},
	{&CityVisualProvider::LampFlashlight, &Palette::LampFlashlight},
};

} // namespace

void CityVisualProvider::Prepare(std::shared_ptr<const Palette> newPalette)
{
	// Must come first: both palettes read below belong to the base class, and newPalette is moved
	// away here.
	VisualProvider::Prepare(std::move(newPalette));
	const Palette& prev = *_previousPalette;
	const Palette& next = *_currentPalette;
	Ambient->Prepare(prev.Ambient, next.Ambient);
	Light->Prepare(prev.Light, next.Light);
	// The lamps have no preset; they go by the palette's Time.
	Lamps->Prepare(prev.Time, next.Time);
	for (const auto& [switcher, preset] : materials)
		if (this->*switcher)
			(this->*switcher)->Prepare(prev.*preset, next.*preset);
}

void CityVisualProvider::SetVisual(float value)
{
	Ambient->SetVisual(value);
	Light->SetVisual(value);
	Lamps->SetVisual(value);
	for (const auto& [switcher, preset] : materials)
		if (this->*switcher)
			(this->*switcher)->SetVisual(value);
}

void CityVisualProvider::SaveToPalette()
{
	// A copy, so PaletteForSave itself stays unchanged. What is not read back below, such as Time
	// or a material without a switcher, keeps its saved value.
	Palette seen = *PaletteForSave;
	// The type needs its namespace, since the member Light hides it here.
	const rooftop::Light& light = *Light->DirLight;
	seen.Ambient = RenderSettings::Current().AmbientLight;
	seen.Light = {light.Object().Rotation().ToEuler(), light.Intensity, light.Color};
	for (const auto& [switcher, preset] : materials)
		if (this->*switcher)
			seen.*preset = {(this->*switcher)->GetColorFields(), (this->*switcher)->GetFloatFields()};
	DevLogs::Log(WriteDocument(seen));
}

} // namespace rooftop
