#pragma once

#include "base/Ref.h"

namespace rooftop {

class LineRenderer;
class SceneObject;
struct VisualLinkConfig;

// A line that is drawn from one thing to another, wherever they go.
struct VisualLinkData : Referable
{
	Ref<LineRenderer> Line;
	const VisualLinkConfig* Config = nullptr;
	Ref<SceneObject> From;
	Ref<SceneObject> To;
};

class IVisualLinkService
{
public:
	virtual ~IVisualLinkService() = default;

	// The configuration must outlive the link. The link ends by itself when one of the two things is gone.
	virtual Ref<VisualLinkData> Spawn(SceneObject& from, SceneObject& to, const VisualLinkConfig& config) = 0;

	// Does nothing if the link is already gone.
	virtual void Despawn(const Ref<VisualLinkData>& link) = 0;
};

} // namespace rooftop
