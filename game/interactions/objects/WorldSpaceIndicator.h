#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class ICameraManager;
class IPlayerProvider;
class SpriteRenderer;
struct Color;
struct SpriteAssetId;
struct Vector3;

// An icon in the world that always faces the player's eyes.
class WorldSpaceIndicator : public Component
{
public:
	bool LockYRotation = false; // it stays upright
	Ref<SpriteRenderer> Icon;

	void Construct(ICameraManager& cameras) { _cameras = &cameras; }
	void LateUpdate() override;

	void SetIcon(const SpriteAssetId& icon);
	void SetIconColor(const Color& color);
	virtual void SetLocalPosition(const Vector3& position);

	DESCRIBED(WorldSpaceIndicator)

private:
	ICameraManager* _cameras = nullptr;
};

// Hangs over something that the player can use, and is seen only from near.
class BubbleWorldSpaceIndicator final : public WorldSpaceIndicator
{
public:
	Ref<SceneObject> IndicatorTransform; // what is seen

	void Construct(IPlayerProvider& players) { _players = &players; }
	void LateUpdate() override;

	void SetShowDistance(float distance) { _distance = distance; }
	void SetLocalPosition(const Vector3& position) override;

	DESCRIBED(BubbleWorldSpaceIndicator)

private:
	IPlayerProvider* _players = nullptr;
	float _distance = 0;
};

} // namespace rooftop
