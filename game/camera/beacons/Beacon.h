#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class Container;
class IPlayerProvider;
class Renderer;
class SceneObject;
struct BeaconConfig;
struct Color;

// A column of light, whose height follows the player's distance.
class Beacon : public Component
{
public:
	Ref<SceneObject> BeaconTransform; // the column
	List<Ref<Renderer>> Renderers = Empty;

	void Construct(const IPlayerProvider& players) { _players = &players; }
	void SetInfo(const BeaconConfig& info, const Color& color);
	void Update() override;

	DESCRIBED(Beacon)

private:
	float HeightAt(float squaredDistance) const;

	const IPlayerProvider* _players = nullptr;
	const BeaconConfig* _info = nullptr;
};

} // namespace rooftop
