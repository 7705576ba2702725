/*
 * Records how the active scene looks and puts such a record back. Render settings are replaced as
 * a whole except for the light probes, while renderers get their materials and their place in the
 * lightmap one by one.
 */
#include "game/city/daytime/TimeModeState.h"

#include "engine/scene/Scenes.h"

#include <utility>

namespace rooftop {

DESCRIBE(MeshRenderState, Render, SharedMaterials, LightmapIndex, LightmapScaleOffset)
DESCRIBE(TimeModeState, RenderSettings, MeshRenderStates)

static void SetRenderState(const RenderSettings& state)
{
	RenderSettings& current = RenderSettings::Current();
	// The probes are taken out first, since the assignment below would overwrite them. Those of
	// the state are used only if both sides have some.
	List<LightProbe> probes = std::move(current.LightProbes);
	current = state;
	if (probes.IsAbsent() || state.LightProbes.IsAbsent()) // the scene decides whether there are any
		current.LightProbes = std::move(probes);
}

static void SetMeshRenderState(const MeshRenderState& state)
{
	constexpr int firstWithoutPlace = 65534;
	Renderer& renderer = *state.Render;
	renderer.Materials = state.SharedMaterials;
	// The materials are already set by now, so a renderer without a place still changes its looks.
	if (state.LightmapIndex < 0 || state.LightmapIndex >= firstWithoutPlace)
		return;
	renderer.LightmapIndex = state.LightmapIndex;
	if (state.LightmapScaleOffset != Vector4())
		renderer.LightmapScaleOffset = state.LightmapScaleOffset;
}

TimeModeState TimeModeHelper::GetCurrentTimeModeState()
{
	TimeModeState state{.RenderSettings = RenderSettings::Current()};
	// Each renderer is held by reference, so a record only fits the scene objects it was taken
	// from.
	for (const SceneObject& object : Scenes::Current().Active().Objects())
		for (Renderer* renderer : object.FindAllInChildren<Renderer>())
			state.MeshRenderStates.Add(
				{*renderer, renderer->Materials, renderer->LightmapIndex, renderer->LightmapScaleOffset});
	return state;
}

void TimeModeHelper::SetTimeMode(const TimeModeState& state)
{
	SetRenderState(state.RenderSettings);
	for (const MeshRenderState& renderer : state.MeshRenderStates)
		if (renderer.Render) // or else it is gone
			SetMeshRenderState(renderer);
}

} // namespace rooftop
