#pragma once

#include "base/Ref.h"

#include <memory>

namespace rooftop {

struct CharacterSkinId;
struct GameObjectAssetId;
struct IProgressionUnitStandVisualInfo;
struct RenderTexture;
struct Skin;
struct UnitPreset;

// A hero alive in the picture of a reward. There may be any number of them; whoever spawns one kills it.
class IProgressionRewardUnitStand
{
public:
	virtual ~IProgressionRewardUnitStand() = default;

	virtual void SetData(const IProgressionUnitStandVisualInfo& visualInfo) = 0;
	virtual void SetCharacter(std::shared_ptr<const UnitPreset> unitPreset, std::shared_ptr<const Skin> skin,
		const CharacterSkinId& skinId) = 0;
	virtual void SetRenderTexture(std::shared_ptr<RenderTexture> texture) = 0;
	virtual void SetPositionByOrder(int orderCount) = 0; // puts stands apart, so that none is seen in another's picture
	virtual void Kill() = 0;                             // ends the stand, and releases its texture
};

class IProgressionRewardUnitStandFactory
{
public:
	virtual ~IProgressionRewardUnitStandFactory() = default;

	// The stand is gone when its scene is.
	virtual Ref<IProgressionRewardUnitStand> Spawn(const GameObjectAssetId& templateId,
		const IProgressionUnitStandVisualInfo& visualInfo) = 0;
};

} // namespace rooftop
