#include "engine/assets/TemplateBuilder.h"

#include "base/Errors.h"
#include "base/records/Copy.h"
#include "engine/scene/Layers.h"

namespace rooftop {

std::unique_ptr<SceneObject> TemplateBuilder::Build(const ObjectTemplate& written)
{
	return BuildObject(written, Layer::Default);
}

std::unique_ptr<SceneObject> TemplateBuilder::Build(const SceneTemplate& written, const std::string& name)
{
	std::unique_ptr<SceneObject> top(new SceneObject(name));
	for (const ObjectTemplate& object : written.Objects)
		top->Attach(BuildObject(object, Layer::Default));
	return top;
}

std::unique_ptr<SceneObject> TemplateBuilder::BuildObject(const ObjectTemplate& written, Layer layer)
{
	if (!written.Layer.empty())
		layer = FindLayer(written.Layer);
	std::unique_ptr<SceneObject> object(new SceneObject(written.Name));
	object->SetLayer(layer);
	if (!written.Tag.empty())
		object->SetTag(ObjectTag(written.Tag));
	object->SetActive(written.Active);
	object->SetLocal({written.Position, Quaternion::FromEuler(written.Rotation), written.Scale});
	for (const Owned<Component>& component : written.Components)
		if (component)
			_components.emplace_back(component.Get(), &object->Add(KindOf(*component)));
	for (const ObjectTemplate& child : written.Children)
		object->Attach(BuildObject(child, layer));
	return object;
}

Layer TemplateBuilder::FindLayer(const std::string& name)
{
	try
	{
		return Layers::Current().Find(name);
	}
	catch (const KeyNotFoundException& error)
	{
		_reader.AddError(name, error.what());
		return Layer::Default;
	}
}

void TemplateBuilder::SetReference(const ContentLink& link, SceneObject& top)
{
	const Description& wanted = *link.Type->Element;
	AnyRef& reference = *static_cast<AnyRef*>(link.Member);
	SceneObject* object = link.Name == "." ? &top : top.FindChild(link.Name);
	if (!object)
		return _reader.AddError(link, "There is no object \"" + link.Name + "\" in the template.");
	if (&wanted == &RecordOf<SceneObject>::Info)
		return reference.SetUntyped(object, *object);
	Component* component = object->Find(wanted);
	if (!component)
		return _reader.AddError(link, "\"" + link.Name + "\" has no " + std::string(wanted.Name) + ".");
	reference.SetUntyped(component->SeenAs(wanted), *component);
}

void TemplateBuilder::Fill()
{
	for (auto [read, made] : _components)
		CopyInto(made->Kind(), dynamic_cast<void*>(made), dynamic_cast<const void*>(read));
}

} // namespace rooftop
