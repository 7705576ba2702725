#pragma once

#include "base/maths/Color.h"
#include "engine/rendering/Material.h"
#include "engine/rendering/Texture.h"


namespace rooftop {

class Light;

enum class AmbientMode
{
	Skybox,
	ThreeColors, // sky, equator, ground
	Flat,
};

enum class ReflectionMode
{
	Skybox,
	Custom,
};

enum class FogMode
{
	Linear,
	Exponential,
	ExponentialSquared,
};

// Light from all sides at one place.
struct LightProbe
{
	List<float> Coefficients = Empty; // nine for red, then for green, then for blue; none is darkness

	void Check() const;

	DESCRIBED(LightProbe)
};

struct Lightmap
{
	std::shared_ptr<const Texture> Color;
	std::shared_ptr<const Texture> Direction;
	std::shared_ptr<const Texture> ShadowMask;

	DESCRIBED(Lightmap)
};

// The light and air of the world.
struct RenderSettings
{
	static RenderSettings& Current();

	std::shared_ptr<const Material> Skybox;
	Ref<Light> Sun;
	Color RealtimeShadowColor = {0.4f, 0.4f, 0.5f, 1};

	rooftop::AmbientMode AmbientMode = AmbientMode::Skybox;
	Color SkyColor = {0.2f, 0.2f, 0.3f, 1};
	Color EquatorColor = {0.1f, 0.1f, 0.1f, 1};
	Color GroundColor = {0, 0, 0, 1};
	float AmbientIntensity = 1;
	Color AmbientLight = {0.2f, 0.2f, 0.3f, 1};
	LightProbe AmbientProbe;

	rooftop::ReflectionMode ReflectionMode = ReflectionMode::Skybox;
	std::shared_ptr<const Texture> CustomReflection;
	int ReflectionResolution = 128;
	float ReflectionIntensity = 1;
	int ReflectionBounces = 1;

	bool HasFog = false;
	Color FogColor = {0.5f, 0.5f, 0.5f, 1};
	rooftop::FogMode FogMode = FogMode::ExponentialSquared;
	float FogStartDistance = 0;
	float FogEndDistance = 300;
	float FogDensity = 0.01f;

	List<Lightmap> Lightmaps = Empty;
	List<LightProbe> LightProbes; // none where the scene was baked without

	DESCRIBED(RenderSettings)
};

ENUM(AmbientMode, Skybox, ThreeColors, Flat)
ENUM(ReflectionMode, Skybox, Custom)
ENUM(FogMode, Linear, Exponential, ExponentialSquared)

} // namespace rooftop
