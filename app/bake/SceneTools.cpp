/*
 * Generates culling volumes and floor slabs for houses, removes them, writes them as a template,
 * and corrects web handles in JSON text. The generators find the box of a house, remove what an
 * earlier run made there, then add new objects below the object with the box. Names tie the steps
 * together: removing and writing find generated objects by name alone. TurnWebHandle works on text
 * only and touches no scene.
 */
#include "app/bake/SceneTools.h"

#include "base/Errors.h"
#include "base/maths/Quaternion.h"
#include "base/records/JsonPlace.h"
#include "base/text/Format.h"
#include "base/text/NumberText.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Scenes.h"
#include "game/skills/WrongWebHandles.h"

#include <algorithm>
#include <cctype>

namespace rooftop {

namespace {

// These are searched for as parts of names, so "floor_clone_12" is found too. An author's object
// with such a name would be removed and written along with the generated ones.
constexpr std::string_view VolumeName = "AutoGenerationCullingExcludeVolume";
constexpr std::string_view FloorName = "floor_clone_";

// Searches the whole tree below the parent, also below objects that match; the parent itself is
// left out.
std::vector<SceneObject*> FindAll(const SceneObject& parent, std::string_view name)
{
	std::vector<SceneObject*> all;
	for (SceneObject& child : parent.Children())
	{
		if (child.Name().find(name) != std::string::npos)
			all.push_back(&child);
		std::ranges::copy(FindAll(child, name), std::back_inserter(all));
	}
	return all;
}

void RemoveAll(SceneObject& scene, std::string_view name)
{
	// The list is complete before the first object goes, so the children don't change while they
	// are walked.
	for (SceneObject* object : FindAll(scene, name))
		object->Destroy();
}

// Goes depth first and returns the first part that has both a box and "wall" in its name, in
// whatever case. A part that lacks either is searched itself. Null means there is none.
const BoxCollider* FindWall(const SceneObject& house)
{
	for (SceneObject& part : house.Children())
	{
		std::string name = part.Name();
		std::ranges::transform(name, name.begin(), [](unsigned char letter) { return std::tolower(letter); });
		const auto* box = part.Find<BoxCollider>();
		if (const auto* wall = box && name.find("wall") != name.npos ? box : FindWall(part))
			return wall;
	}
	return nullptr;
}

const BoxCollider& BoxOf(const SceneObject& house)
{
	const auto* own = house.Find<BoxCollider>();
	if (const BoxCollider* box = own ? own : FindWall(house))
		return *box;
	throw InvalidOperationException(Format("{0} has no box, nor a wall that has one.", house.Path()));
}

// An object with its own box is one house. Otherwise its direct children count as houses, with or
// without a box; BoxOf later throws for one that has none to offer.
std::vector<SceneObject*> HousesOf(SceneObject& object)
{
	if (object.Find<BoxCollider>())
		return {&object};
	std::vector<SceneObject*> houses;
	for (SceneObject& house : object.Children())
		houses.push_back(&house);
	return houses;
}

// Whether something stands in the house or at its foot.
bool IsIn(const BoxCollider& house, const Vector3& place)
{
	// Compared in the house's own space, so its turn and scale don't matter.
	const Vector3 way = house.Object().World().ToInner(place) - house.Center;
	// A little over half the size. A floor's origin lies exactly half a height below the center,
	// and rounding could put it outside; with a height of 10 the reach is 5.01 instead of 5.
	constexpr float reach = 0.501f;
	return std::abs(way.x) <= house.Size->x * reach && std::abs(way.y) <= house.Size->y * reach
		&& std::abs(way.z) <= house.Size->z * reach;
}

// Removes what was made for the house before, wherever it stands in the scene.
void RemoveOf(const BoxCollider& house, std::string_view name)
{
	const SceneObject* scene = &house.Object();
	while (scene->Parent())
		scene = scene->Parent();
	for (SceneObject* object : FindAll(*scene, name))
		if (IsIn(house, object->Position()))
			object->Destroy();
}

std::string TextOf(const Vector3& vector)
{
	const auto number = [](float value) { return NumberText(value + 0.0f); }; // -0 is 0
	return "{ \"x\": " + number(vector.x) + ", \"y\": " + number(vector.y) + ", \"z\": " + number(vector.z) + " }";
}

std::string Write(const SceneObject& scene, std::string_view name)
{
	std::string text = "{\n\t\"$type\": \"ObjectTemplate\",\n\t\"Children\": [";
	const char* separator = "\n";
	for (const SceneObject* object : FindAll(scene, name))
	{
		// An object that matches by name but has no box is left out of the template.
		const auto* box = object->Find<BoxCollider>();
		if (!box)
			continue;
		// Position and scale are those in the world, since the written objects lose their parents.
		// No rotation is written; the generators set it to identity.
		text += separator + ("\t\t{ \"Name\": \"" + object->Name()) + "\", \"Position\": " + TextOf(object->Position())
			+ ", \"Scale\": " + TextOf(object->WorldScale()) + ", \"Components\": [{ \"$type\": \"BoxCollider\", \"Size\": "
			+ TextOf(box->Size) + (box->IsTrigger ? ", \"IsTrigger\": true" : "") + " }] }";
		separator = ",\n";
	}
	return text + "\n\t]\n}\n";
}

} // namespace

// --- Volumes

void GenerateVolumes(SceneObject& house, int rows, int columns, int layers)
{
	const BoxCollider& box = BoxOf(house);
	RemoveOf(box, VolumeName);
	const Vector3& size = box.Size;
	const Vector3 cell = {size.x / rows, size.y / layers, size.z / columns};
	const Vector3& center = box.Center;
	// Cells are counted from the lowest corner, and the half added below leads to their middle. A
	// width of 10 around 0 in 5 rows gives cells of 2 from -5 on, with centers from -4 to 4.
	const Vector3 corner = center - size * 0.5f;
	for (int column = 0; column < columns; ++column)
		for (int row = 0; row < rows; ++row)
			for (int layer = 0; layer < layers; ++layer)
			{
				SceneObject& volume = Scenes::Current().Create(std::string(VolumeName), &box.Object());
				volume.SetRotation(Quaternion::Identity);
				volume.SetLocalPosition(corner
					+ Vector3{cell.x * (row + 0.5f), cell.y * (layer + 0.5f), cell.z * (column + 0.5f)});
				auto& filled = volume.Add<BoxCollider>();
				filled.Size = cell;
				filled.IsTrigger = true;
			}
}

void GenerateVolumesInHouses(SceneObject& houses, int rows, int columns, int layers)
{
	for (SceneObject* house : HousesOf(houses))
		GenerateVolumes(*house, rows, columns, layers);
}

void RemoveVolumes(SceneObject& scene) { RemoveAll(scene, VolumeName); }
std::string WriteVolumes(const SceneObject& scene) { return Write(scene, VolumeName); }

// --- Floors

void GenerateFloors(SceneObject& houses)
{
	int number = 0;
	for (SceneObject* house : HousesOf(houses))
	{
		const BoxCollider& box = BoxOf(*house);
		RemoveOf(box, FloorName);
		// The bottom of the box in its own space, taken to the world: a center at height 5 with a
		// size of 10 gives 0.
		const Vector3 foot = box.Object().World().ToOuter(Vector3{0, box.Center->y - box.Size->y / 2, 0});
		SceneObject& floor = Scenes::Current().Instantiate(box.Object(), {.Parent = &box.Object(), .Position = foot});
		// The number tells apart the floors of one call and begins at 0 again in the next.
		floor.SetName(std::string(FloorName) + std::to_string(number++));
		floor.SetRotation(Quaternion::Identity);
		// The floor is a copy below its original, so this is relative to the house: slightly
		// narrower, and a hundredth of its height.
		floor.SetLocalScale({0.97f, 0.01f, 0.97f});
	}
}

void RemoveFloors(SceneObject& scene) { RemoveAll(scene, FloorName); }
std::string WriteFloors(const SceneObject& scene) { return Write(scene, FloorName); }

// --- Web handles

std::string TurnWebHandle(std::string text, const WrongWebHandle& handle)
{
	// The old value must be a view into text, as its place is worked out from the pointers.
	// Replacing makes earlier views useless, so Scale is looked up only after Rotation has been
	// written.
	const auto replace = [&](std::string_view old, const std::string& value) {
		text.replace(old.data() - text.data(), old.size(), value);
	};
	const std::string path = handle.Path + (handle.Path.empty() ? "" : ".");
	const std::string rotation = TextOf(handle.Rotation);
	const std::string_view old = FindJsonValue(text, path + "Rotation");
	if (!old.empty())
		replace(old, rotation);
	// A handle without a rotation gets one right behind its scale, so "Scale": A becomes "Scale":
	// B, "Rotation": R. The scale has to be in the text already.
	replace(FindJsonValue(text, path + "Scale"), TextOf(handle.Scale) + (old.empty() ? ", \"Rotation\": " + rotation : ""));
	return text;
}

} // namespace rooftop
