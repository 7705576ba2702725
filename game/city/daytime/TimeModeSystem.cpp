/*
 * Gives the scene the looks of day or night and switches the objects that belong to each. On
 * creation it asks the service for the next mode, reads it back and loads it, with the opposite
 * mode as the old one. The other methods change the stored `Day` and `Night` and leave the scene
 * alone.
 */
#include "game/city/daytime/TimeModeSystem.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/city/IEnvironmentService.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SceneObjectModePair, SceneObject, UseForRuntime)
DESCRIBE(TimeModePair, TimeMode, SceneObjectModePairs)
DESCRIBE_DERIVED(TimeModeSystem, Component, Day, Night, EnableSceneObjects, UnlitShaderNames)

void TimeModeSystem::Construct(IEnvironmentService& environmentService)
{
	_environmentService = &environmentService;
	_activeTimeMode = environmentService.CurrentTimeMode();
}

void TimeModeSystem::WhenCreated()
{
	// The request has to come first, or the scene would load the mode that was active before.
	_environmentService->RequestNextTimeMode();
	_activeTimeMode = _environmentService->CurrentTimeMode();
	LoadTimeModeState(_activeTimeMode, PreviousTimeMode());
}

void TimeModeSystem::LoadTimeModeState(TimeMode newTimeMode, std::optional<TimeMode> oldTimeMode)
{
	TimeModeHelper::SetTimeMode(GetTimeModeState(newTimeMode));
	// Switching off takes every object of the mode, but switching on leaves out those with
	// `UseForRuntime` false.
	const auto switchObjects = [&](TimeMode timeMode, bool isOn) {
		if (const TimeModePair* objects = FindObjects(timeMode))
			for (const SceneObjectModePair& pair : objects->SceneObjectModePairs)
				if (pair.SceneObject && (!isOn || pair.UseForRuntime))
					pair.SceneObject->SetActive(isOn);
	};
	// Without an old mode nothing is switched off, so objects of the other mode stay as they are.
	if (oldTimeMode)
		switchObjects(*oldTimeMode, false);
	switchObjects(newTimeMode, true); // after the others, since some objects are there at both times
}

const TimeModePair* TimeModeSystem::FindObjects(TimeMode timeMode) const
{
	// If a mode is listed twice, only the first entry counts.
	const auto* found = std::ranges::find(EnableSceneObjects, timeMode, &TimeModePair::TimeMode);
	return found == EnableSceneObjects.end() ? nullptr : found;
}

void TimeModeSystem::SaveTimeModeState(TimeMode timeMode)
{
	// This refers to `Day` or `Night` itself, so the assignment replaces what was stored.
	TimeModeState& state = GetTimeModeState(timeMode);
	state = TimeModeHelper::GetCurrentTimeModeState();
	ForgetUnlitPlaces(state);
}

void TimeModeSystem::UpdateLightmapState(TimeMode timeMode)
{
	// The recorded renderers keep their materials and places.
	RenderSettings& state = GetTimeModeState(timeMode).RenderSettings;
	state.Lightmaps = RenderSettings::Current().Lightmaps;
	state.LightProbes = RenderSettings::Current().LightProbes;
}

void TimeModeSystem::Cleanup()
{
	ForgetUnlitPlaces(Day);
	ForgetUnlitPlaces(Night);
}

void TimeModeSystem::ForgetUnlitPlaces(TimeModeState& state) const
{
	const auto isUnlit = [&](const std::shared_ptr<const Material>& material) {
		return material && std::ranges::count(UnlitShaderNames, material->Shader) > 0;
	};
	// One lit or missing material is enough to keep the place. A renderer without materials loses
	// it, since `all_of` is true for an empty list.
	for (MeshRenderState& renderer : state.MeshRenderStates)
		if (std::ranges::all_of(renderer.SharedMaterials, isUnlit))
			renderer.LightmapScaleOffset = {};
}

} // namespace rooftop
