#pragma once

#include "base/ids/FeatureId.h"
#include "engine/scene/Component.h"

namespace rooftop {

class IGameFeaturesConfiguration;
class SkinnedMeshRenderer;
struct Material;

// Clears the decoration around it away, such as benches where a mission is to be played.
class EnvironmentDecorDisabler : public Component
{
public:
	float Radius = 0; // metres

	void WhenCreated() override;

	DESCRIBED(EnvironmentDecorDisabler)
};

// What is done to a thing in the scene as soon as a feature of the game is on. Features that the game doesn't know are off.
class FeatureDecor : public Component
{
public:
	rooftop::FeatureId FeatureId;

	void Construct(const IGameFeaturesConfiguration& features) { _features = &features; }
	void WhenEnabled() override;

	DESCRIBED(FeatureDecor)

protected:
	virtual void Change() = 0;

private:
	const IGameFeaturesConfiguration* _features = nullptr;
};

// Removes the thing.
class GameEnvironmentDisabler final : public FeatureDecor
{
	void Change() override;

	DESCRIBED(GameEnvironmentDisabler)
};

// Changes the thing's material.
class MaterialChanger final : public FeatureDecor
{
public:
	List<Ref<SkinnedMeshRenderer>> MeshRenderers = Empty;
	std::shared_ptr<const rooftop::Material> Material;

private:
	void Change() override;

	DESCRIBED(MaterialChanger)
};

} // namespace rooftop
