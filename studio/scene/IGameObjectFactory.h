#pragma once

namespace rooftop {

class SceneObject;
struct Quaternion;

// Makes copies of templates. Their components get their services only if `injectDependencies` says so.
class IGameObjectFactory
{
public:
	virtual ~IGameObjectFactory() = default;

	virtual SceneObject& Instantiate(const SceneObject& original, bool injectDependencies) = 0;

	// The copy gets this rotation in the world.
	virtual SceneObject& Instantiate(const SceneObject& original, const Quaternion& rotation,
		bool injectDependencies) = 0;
};

} // namespace rooftop
