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
	const ObjectTemplate* Written; // only while content is loaded
	std::string File;
	std::string Path; // "Children[3]"
	Vector3 Rotation; // degrees, and both as they should be
	Vector3 Scale;
};

std::vector<WrongWebHandle> FindWrongWebHandles(const AssetLibrary& loaded);

} // namespace rooftop
