#pragma once

#include "base/records/ContentReader.h"
#include "engine/scene/ObjectCopier.h"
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
	// A template by its name, built but not filled yet; null if there is none.
	using FindTemplate = std::function<const SceneObject*(const std::string& name)>;

	TemplateBuilder(ContentReader& reader, FindTemplate findTemplate)
		: _reader(reader), _findTemplate(std::move(findTemplate)) {}

	std::unique_ptr<SceneObject> Build(const ObjectTemplate& written);

	// One object that holds those of the scene.
	std::unique_ptr<SceneObject> Build(const SceneTemplate& written, const std::string& name);

	// Sets a reference that names an object below this one.
	void SetReference(const ContentLink& link, SceneObject& top);

	// Gives all components their values, once everything that they refer to is set.
	void Fill();

private:
	// A component as it was read and the one to fill with it, or a copy of a whole template.
	struct Filling
	{
		const Component* Read = nullptr;
		Component* Made = nullptr;
		std::unique_ptr<ObjectCopier> Copier;
	};

	std::unique_ptr<SceneObject> BuildObject(const ObjectTemplate& written, Layer layer);
	std::unique_ptr<SceneObject> BeginObject(const ObjectTemplate& written);
	Layer FindLayer(const std::string& name);

	ContentReader& _reader;
	FindTemplate _findTemplate;
	std::vector<Filling> _fillings; // a template is filled before its copies
};

} // namespace rooftop
