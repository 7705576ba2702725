/*
 * Switches between two sets of objects, so that either the outline or the finished picture is
 * shown. Opening saves and announces the graffiti and then only waits for the configured time; the
 * picture itself appears in SetCollected.
 */
#include "game/city/loot/GraffitiLootBox.h"

#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/SoundKey.h"
#include "metagame/state/LootBoxProgressState.h"

namespace rooftop {

DESCRIBE(GraffitiLootBoxConfig, TimeToStart, TimeToAppear)
DESCRIBE_DERIVED(GraffitiLootBox, SceneLootBox, CollectedObjects, NotCollectedObjects, GraffitiConfig)

SceneLootBox::OpenedBoxes& GraffitiLootBox::OpenedIn(LootBoxProgressState& progress) const
{
	return progress.OpenedGraffiti;
}

void GraffitiLootBox::Initialize(const SceneId& sceneId)
{
	SceneLootBox::Initialize(sceneId);
	// The outline is shown after the base has been set up, and stays until SetCollected swaps the
	// two.
	ShowPicture(false);
}

void GraffitiLootBox::SetCollected()
{
	SceneLootBox::SetCollected();
	ShowPicture(true);
}

void GraffitiLootBox::ShowPicture(bool isFinished)
{
	for (const Ref<SceneObject>& part : CollectedObjects)
		part->SetActive(isFinished);
	for (const Ref<SceneObject>& part : NotCollectedObjects)
		part->SetActive(!isFinished);
}

Flow<> GraffitiLootBox::OpenLootBox()
{
	SaveAndTell("LocationGraffitiCompleted", SoundKey("GraffitiyLootBox_Open"));
	co_await Seconds(GraffitiConfig->TimeToStart);
}

} // namespace rooftop
