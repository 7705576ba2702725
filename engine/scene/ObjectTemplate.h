#pragma once

#include "base/maths/Vector3.h"
#include "base/records/Describe.h"
#include "engine/scene/Component.h"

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
// What stands in many templates is one itself. Each place says only what differs; a component takes the place of
// one of its kind:
//
//     { "Name": "Jump", "Like": "SkillButton", "Components": [{ "$type": "Rectangle", "Pivot": { "x": 1 } }] }
struct ObjectTemplate
{
	std::string Name; // by default that of the file
	std::string Like; // another template, of which it is a copy
	bool Active = true;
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
