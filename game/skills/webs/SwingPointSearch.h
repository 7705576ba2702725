#pragma once

#include "base/Ref.h"
#include "game/skills/IWebPositionProvider.h"

namespace rooftop {

class WebSwingVolumeProvider;
struct WebInteractionConfig;

// Looks on both sides of the way ahead for something that a web can stick to. No web handles are needed there.
class SwingPointSearch
{
public:
	explicit SwingPointSearch(const WebInteractionConfig& config) : _config(config) {}

	std::optional<WebSwingPoint> Find(const IUnitBody& body, const Vector3& look, WebSwingHand preferredHand, Vector2 stick);

private:
	// The best place on one side so far, and its distance from the ideal one.
	struct Side
	{
		std::optional<Vector3> Point;
		float Distance = 0;

		void Offer(const Vector3& point, const Vector3& ideal);
	};

	Vector2 GetWay(const Vector3& look, Vector2 stick) const;
	void CastRays(Side& side, const Vector3& head, const Vector3& ideal, const Vector3& direction) const;
	void FindWall(Side& side, const Vector3& head, const IUnitBody& body, const Vector3& ideal, const Vector3& direction) const;
	bool IsInVolume(const Vector3& point);
	WebSwingHand ChooseHand(const Side& left, const Side& right, WebSwingHand preferred) const;

	const WebInteractionConfig& _config;
	Ref<WebSwingVolumeProvider> _volume; // the scene's, if it has one
};

} // namespace rooftop
