#pragma once

#include "base/maths/Vector3.h"

#include <string>
#include <vector>

namespace rooftop {

struct AssetLibrary;
struct ObjectTemplate;

// A web handle that is longer along its forward than along its right, where heroes perch and walk.
struct WrongWebHandle
{
	const ObjectTemplate* Written; // the handle as it is written; only valid while content is loaded
	std::string File;
	std::string Path; // where the handle stands in the file, such as "Children[3]"
	Vector3 Rotation; // the right rotation, in degrees, and the right scale
	Vector3 Scale;
};

std::vector<WrongWebHandle> FindWrongWebHandles(const AssetLibrary& loaded);

} // namespace rooftop
