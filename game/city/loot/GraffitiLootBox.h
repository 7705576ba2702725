#pragma once

#include "game/city/loot/SceneLootBox.h"

namespace rooftop {

// All times are seconds.
struct GraffitiLootBoxConfig
{
	float TimeToStart = 0;  // until the finished picture is there
	float TimeToAppear = 0; // nothing in the game reads it

	DESCRIBED(GraffitiLootBoxConfig)
};

// An outline on a wall, which the player turns into a picture.
class GraffitiLootBox : public SceneLootBox
{
public:
	List<Ref<SceneObject>> CollectedObjects = Empty;    // the picture
	List<Ref<SceneObject>> NotCollectedObjects = Empty; // the outline
	std::shared_ptr<const GraffitiLootBoxConfig> GraffitiConfig;

	rooftop::LootBoxType LootBoxType() const override { return LootBoxType::Graffiti; }
	OpenedBoxes& OpenedIn(LootBoxProgressState& progress) const override;
	void Initialize(const SceneId& sceneId) override;
	void SetCollected() override;

	DESCRIBED(GraffitiLootBox)

protected:
	Flow<> OpenLootBox() override;

private:
	void ShowPicture(bool isFinished);
};

} // namespace rooftop
