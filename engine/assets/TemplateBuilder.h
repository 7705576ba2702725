#pragma once

#include "base/records/ContentReader.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneTemplate.h"

#include <memory>
#include <utility>
#include <vector>

namespace rooftop {

// Makes scene objects of what was read. They are there before they are filled, so that everything can refer
// to them.
class TemplateBuilder
{
public:
	explicit TemplateBuilder(ContentReader& reader) : _reader(reader) {}

	std::unique_ptr<SceneObject> Build(const ObjectTemplate& written);

	// One object that holds those of the scene.
	std::unique_ptr<SceneObject> Build(const SceneTemplate& written, const std::string& name);

	// Sets a reference that names an object below this one.
	void SetReference(const ContentLink& link, SceneObject& top);

	// Gives all components their values, once everything that they refer to is set.
	void Fill();

private:
	std::unique_ptr<SceneObject> BuildObject(const ObjectTemplate& written, Layer layer);
	Layer FindLayer(const std::string& name);

	ContentReader& _reader;
	std::vector<std::pair<const Component*, Component*>> _components; // as read, and in the scene object
};

} // namespace rooftop
