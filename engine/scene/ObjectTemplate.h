#pragma once

#include "base/maths/Vector3.h"
#include "base/records/Describe.h"
#include "engine/scene/Component.h"

#include <optional>

namespace rooftop {

// A scene object as people write it, for templates and scenes:
//
//     {
//         "$type": "ObjectTemplate",
//         "Layer": "Enemy",
//         "Components": [{ "$type": "Unit", "Skin": "Skin" }, { "$type": "Health", "Limit": 300 }],
//         "Children": [
//             { "Name": "Skin", "Position": { "y": 1 }, "Components": [{ "$type": "UnitAnimator" }] }
//         ]
//     }
//
// A reference to an object or to one of its components is the object's path below the template, "Skin/Head";
// "." is the template itself.
//
// What stands on the canvas has a place, and an object can be like another template:
//
//     { "Name": "Back", "Like": "RoundButton", "Place": "left 40 top 30 width 120 height 120" }
//
// Components and children that the other one has too are only changed, in what is written here.
struct ObjectTemplate
{
	std::string Name;           // by default that of the file
	std::string Like;           // the other template
	std::string Place;          // see `RectanglePlace`
	std::optional<bool> Active; // by default it is
	std::string Layer; // by default that of its parent
	std::string Tag;
	Vector3 Position;
	Vector3 Rotation; // degrees
	Vector3 Scale = Vector3::One;
	List<Owned<Component>> Components;
	List<ObjectTemplate> Children;

	DESCRIBED(ObjectTemplate)
};

} // namespace rooftop
