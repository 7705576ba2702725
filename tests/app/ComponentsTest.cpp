#include "base/Context.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentFolder.h"

#include <set>

// A component that no template has does nothing for anybody, and nothing says so.

using namespace rooftop;

namespace {

// Tools for whoever authors templates, used or not.
const std::set<std::string_view> Tools = {"CameraManager", "ComponentPool",
	"DontDestroyComponent", "EffectInvoker", "ImagePool", "LevelStageSpawnPosition", "LoadingImageView", "MeshCollider",
	"ObjectEvents", "ParticlesPool", "PendulumTest", "Polyline", "PositionLink", "ProgressIndicatorView", "ProgressView",
	"RectTransformJoint", "RotateTest", "SimplePoolableElement", "StyledTextExample", "TargetGroup", "TextPool", "UILookAtCamera",
	"VisualNotificationUnitUpgradesView"};

// Code makes these.
const std::set<std::string_view> Made = {"CarByDistanceDestroyer", "CoroutineRunnerRoot", "ExplodeNearTargetComponent", "MagicJumpController",
	"PerformanceDependantRenderer", "TriggerCollisionDetector", "TriggerEvents", "UnitIK"};

// These wait for the missions, cutscenes, things and windows that will have them. Whoever authors one takes it out here.
const std::set<std::string_view> Later = {
	"LobbyCameraPosition", "LobbyCameraPositionController",
	"SkipMeshForCameraEffect", "TriggerWall", "Waypoint"};

std::set<const Description*> used;

const ContentCheck collectUsed([](const Assets&, const AssetLibrary& loaded, ContentReader&) {
	for (const Asset& asset : loaded.Assets)
		if (asset.Object)
			for (const Component* component : asset.Object->FindAllInChildren<Component>())
				for (const Description* kind = &component->Kind(); kind; kind = kind->Record->Base)
					used.insert(kind);
});

bool IsComponent(const Description* kind)
{
	while (kind && kind != &RecordOf<Component>::Info)
		kind = kind->Record->Base;
	return kind;
}

} // namespace

TEST(Components, StandInTheContentOrHaveAReason)
{
	Context fresh;
	Assets::Current().Load(FindContentFolder());
	std::string forgotten;
	for (const Description* kind : AllKinds())
		if (kind->Record->Create && IsComponent(kind) && !used.contains(kind) && !Tools.contains(kind->Name)
			&& !Made.contains(kind->Name) && !Later.contains(kind->Name))
			forgotten.append(kind->Name).append(" ");
	EXPECT_EQ(forgotten, "") << "No template in content/ has these.";
}
