/*
 * Finds web handles that are longer along z than along x, and works out the turn and scale that
 * would put this right. It walks the written templates and the objects made from them side by
 * side: the template gives the numbers and the path, the object tells whether a handle is there.
 * The content check reports each find as an error at the written scale.
 */
#include "base/maths/Quaternion.h"
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/scene/SceneTemplate.h"
#include "game/skills/IWebHandle.h"
#include "game/skills/WrongWebHandles.h"

namespace rooftop {

namespace {

// Goes down both trees at once, pairing children by name; a child without a made counterpart is
// skipped with all below it. Paths grow like "Children[0].Children[2]".
void FindWrongBelow(const ObjectTemplate& written, const SceneObject& made, const std::string& file, const std::string& path,
	std::vector<WrongWebHandle>& wrong)
{
	const Vector3& scale = written.Scale;
	const auto* handle = scale.x < scale.z ? made.Find<IWebHandle>() : nullptr;
	if (handle && !handle->IsFixed())
	{
		// A quarter turn about y swaps the x and z axes, so swapping those scales keeps the shape
		// as it was: {1, 2, 5} becomes {5, 2, 1}.
		const Quaternion turned = Quaternion::FromEuler(written.Rotation) * Quaternion::FromEuler({0, -90, 0});
		wrong.push_back({&written, file, path, turned.ToEuler(), {scale.z, scale.y, scale.x}});
	}
	for (int i = 0; i < written.Children.Count(); ++i)
		if (const SceneObject* child = made.FindChild(written.Children[i].Name))
			FindWrongBelow(written.Children[i], *child, file, Format("{0}{1}Children[{2}]", path, path.empty() ? "" : ".", i), wrong);
}

void CheckWebHandles(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const WrongWebHandle& handle : FindWrongWebHandles(loaded))
		reader.AddError(handle.Written->Scale, "Heroes perch along a web handle's x, so it must be longest there. "
											   "`./bake --handles` turns it.");
}

const ContentCheck webHandlesCheck(&CheckWebHandles);

} // namespace

std::vector<WrongWebHandle> FindWrongWebHandles(const AssetLibrary& loaded)
{
	std::vector<WrongWebHandle> wrong;
	for (const Asset& asset : loaded.Assets)
	{
		if (!asset.Record || !asset.Object || !asset.Object->FindInChildren<IWebHandle>())
			continue;
		if (asset.Kind == &RecordOf<ObjectTemplate>::Info)
			FindWrongBelow(*static_cast<const ObjectTemplate*>(asset.Record.get()), *asset.Object, asset.File, "", wrong);
		else
		{
			// A scene's objects stand below one that isn't written.
			const auto& objects = static_cast<const SceneTemplate*>(asset.Record.get())->Objects;
			for (int i = 0; i < objects.Count(); ++i)
				if (const SceneObject* object = asset.Object->FindChild(objects[i].Name))
					FindWrongBelow(objects[i], *object, asset.File, Format("Objects[{0}]", i), wrong);
		}
	}
	return wrong;
}

} // namespace rooftop
