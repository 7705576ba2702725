#pragma once

#include "engine/scene/Component.h"
#include "game/units/IVisualLinkService.h"

#include <vector>

namespace rooftop {

// Its lines are used again and again.
class VisualLinkService : public Component, public IVisualLinkService
{
public:
	Ref<VisualLinkData> Spawn(SceneObject& from, SceneObject& to, const VisualLinkConfig& config) override;
	void Despawn(const Ref<VisualLinkData>& link) override;
	void Update() override;

	DESCRIBED(VisualLinkService)

private:
	struct Link : VisualLinkData
	{
		float Time = 0; // how long it has grown, in seconds
		bool IsLeaving = false;
	};

	LineRenderer& TakeLine();
	static void SetLength(const Link& link);
	static void Draw(const Link& link);

	std::vector<std::unique_ptr<Link>> _activeLinks;
	std::vector<Ref<LineRenderer>> _cachedLines;
};

} // namespace rooftop
