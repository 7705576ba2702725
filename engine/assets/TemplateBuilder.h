#pragma once

#include "base/records/ContentReader.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneTemplate.h"

#include <functional>
#include <memory>
#include <vector>

namespace rooftop {

// Makes scene objects of what was read. They are there before they are filled, so that everything can refer
// to them.
class TemplateBuilder
{
public:
	// `find` answers a template by its name, built but not filled yet, or null.
	TemplateBuilder(ContentReader& reader, std::function<SceneObject*(const std::string& name)> find)
		: _reader(reader), _find(std::move(find)) {}

	std::unique_ptr<SceneObject> Build(const ObjectTemplate& written);

	// Builds one object that holds all objects of the scene.
	std::unique_ptr<SceneObject> Build(const SceneTemplate& written, const std::string& name);

	// Sets a reference that names an object below this one.
	void SetReference(const ContentLink& link, SceneObject& top);

	// Gives all components their values, once everything that they refer to is set.
	void Fill();

private:
	std::unique_ptr<SceneObject> BuildObject(const ObjectTemplate& written, Layer layer);
	std::unique_ptr<SceneObject> CopyLike(const ObjectTemplate& written);
	void Describe(SceneObject& object, const ObjectTemplate& written, Layer layer, bool isCopy);
	void AddComponent(SceneObject& object, const Component& read, bool isCopy);
	void Change(Component& made, const Component& read) const;
	void Place(SceneObject& object, const std::string& place);
	Layer FindLayer(const std::string& name);

	ContentReader& _reader;
	std::function<SceneObject*(const std::string& name)> _find;
	std::vector<std::function<void()>> _fills; // a template is filled before its copies
};

} // namespace rooftop
