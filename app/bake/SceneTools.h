#pragma once

#include <string>
#include <vector>

namespace rooftop {

class SceneObject;
struct WrongWebHandle;

// What `./bake` does for authors of scenes besides the navigation mesh.

// What is generated for a house takes the place of what was there for it. `houses` is one house with a box, or what houses stand
// below. A house without a box, and without a part named "wall" that has one, is an error.

// Tiles the box of a house with volumes from where nobody can see anything: rows along its x, layers along its y, columns along
// its z. They stand below the object with the box.
void GenerateVolumes(SceneObject& house, int rows, int columns, int layers);
void GenerateVolumesInHouses(SceneObject& houses, int rows, int columns, int layers);
void RemoveVolumes(SceneObject& scene);

// A thin slab at the foot of each house, shaped like it.
void GenerateFloors(SceneObject& houses);
void RemoveFloors(SceneObject& scene);

// A template of all volumes or floors below this object, as they stand in the world.
std::string WriteVolumes(const SceneObject& scene);
std::string WriteFloors(const SceneObject& scene);

// The text of a file with its handle turned, and otherwise as people wrote it.
std::string TurnWebHandle(std::string text, const WrongWebHandle& handle);

} // namespace rooftop
