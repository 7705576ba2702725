#pragma once

#include "engine/rendering/RenderSettings.h"
#include "engine/rendering/Renderer.h"

namespace rooftop {

struct MeshRenderState
{
	Ref<Renderer> Render;
	List<std::shared_ptr<const Material>> SharedMaterials = Empty;
	int LightmapIndex = -1;      // -1, as 65534 and 65535, means that it has no place in a lightmap
	Vector4 LightmapScaleOffset; // four zeros leave it where it is

	DESCRIBED(MeshRenderState)
};

// A scene's looks at one time of the day: its light and air, and each renderer that changes with them.
struct TimeModeState
{
	rooftop::RenderSettings RenderSettings;
	List<MeshRenderState> MeshRenderStates = Empty;

	DESCRIBED(TimeModeState)
};

struct TimeModeHelper
{
	// What the active scene looks like now, with all its renderers.
	static TimeModeState GetCurrentTimeModeState();

	static void SetTimeMode(const TimeModeState& state);
};

} // namespace rooftop
