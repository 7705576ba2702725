/*
 * Runs the waves of the hero's sense by writing their radius, origin and brightness into a
 * material each frame. StartSensor switches the renderer feature on and starts a flow that sends
 * the waves one after another, then switches the feature off. The flag _startSensor spans that
 * whole time: it blocks a second start, and tells WhenDisabled whether there is something to end.
 */
#include "game/camera/sense/SensorDetector.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/assets/LiveAssets.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/Material.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/sense/HeroSenseDetectorConfig.h"
#include "game/core/GameTime.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(SensorDetector, Component, Setting, SensorMaterial)
RULE(SensorDetector, Setting, Needed())

namespace {

const ShaderProperty Radius("_Radius");
const ShaderProperty OverlayEmission("_OverlayEmission");
const ShaderProperty LineWidth("_LineWidth");
const ShaderProperty OverlayColor("_OverlayColor");
const ShaderProperty RevealOrigin("_RevealOrigin");

// The radius that the material rests at when this component is enabled or disabled.
constexpr float NoWave = 0.01f;
constexpr std::string_view Feature = RenderPipelineRendererFeatureService::HeroSenseRendererFeatureName;

} // namespace

void SensorDetector::SetLook(float radius)
{
	// Writes all the values that a wave depends on except its origin, which SendWave sets each
	// frame.
	Material& material = Live(SensorMaterial);
	material.Floats[Radius] = radius;
	material.Floats[OverlayEmission] = Setting->OverlayEmission;
	material.Floats[LineWidth] = Setting->WaveWidth();
	material.Colors[OverlayColor] = Setting->WaveColor;
}

void SensorDetector::WhenEnabled() { SetLook(NoWave); }

// The waves end with this component, wherever they are.
void SensorDetector::WhenDisabled()
{
	// EndSensor leaves the radius at 0, so the resting look has to be set after it.
	if (_startSensor)
		EndSensor();
	SetLook(NoWave);
}

void SensorDetector::StartSensor()
{
	if (_startSensor || !IsRunning())
		return;
	// Set before the flow starts, so that a further call finds it and returns.
	_startSensor = true;
	_features->SetFeatureEnabled(Feature, true);
	Flows().Start(SendWaves());
}

Flow<> SensorDetector::SendWaves()
{
	for (int wave = 0; wave < Setting->WaveNumber; ++wave)
		co_await SendWave();
	// Reached at once if WaveNumber is 0 or less, so the feature doesn't stay on.
	EndSensor();
}

// The wave runs from the hero outwards, follows him, and fades before its end.
Flow<> SensorDetector::SendWave()
{
	// Also brings back the full emission, which the fade of the wave before has taken down.
	SetLook(0);
	Material& material = Live(SensorMaterial);
	float time = 0;
	// Tests the radius of the frame before, so the last pass draws one at or beyond WaveRange. At
	// the default speed and range of 25 a wave takes about a second.
	for (float radius = 0; radius < Setting->WaveRange;)
	{
		radius = Setting->WaveSpeed * time;
		const Vector3& hero = Object().Position();
		const float wayLeft = Setting->WaveRange - radius;
		material.Floats[Radius] = radius;
		material.Vectors[RevealOrigin] = {hero.x, hero.y, hero.z, 0};
		// With the defaults, 2 metres before the end give 2 / 5, or 0.4 of the emission. The last
		// pass may overshoot, and the max keeps that from going below 0. An EmissionRange of 0 is
		// divided by only after an overshoot, which also ends at 0.
		if (wayLeft < Setting->EmissionRange)
			material.Floats[OverlayEmission] = std::max(wayLeft / Setting->EmissionRange, 0.0f) * Setting->OverlayEmission;
		time += FrameTime();
		co_await EndOfFrame();
	}
}

void SensorDetector::EndSensor()
{
	_startSensor = false;
	_features->SetFeatureEnabled(Feature, false);
	SetLook(0);
}

} // namespace rooftop
