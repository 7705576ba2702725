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

// A copier leads only those references to the copy that it knows of, and here all of them are still to come.
static void ExpectReferences(const SceneObject& object)
{
	AnyRef().SetUntyped(nullptr, object);
	object.ForAll<Component>([](const Component& component) { AnyRef().SetUntyped(nullptr, component); });
	for (const SceneObject& child : object.Children())
		ExpectReferences(child);
}

std::unique_ptr<SceneObject> TemplateBuilder::BeginObject(const ObjectTemplate& written)
{
	const SceneObject* original = written.Like.empty() ? nullptr : _findTemplate(written.Like);
	if (!original)
	{
		if (!written.Like.empty())
			_reader.AddError(written.Like, "There is no template named \"" + written.Like + "\" that it can be like.");
		return std::unique_ptr<SceneObject>(new SceneObject(written.Name));
	}
	ExpectReferences(*original);
	auto copier = std::make_unique<ObjectCopier>(*original);
	std::unique_ptr<SceneObject> copy = copier->Take();
	_fillings.push_back({.Copier = std::move(copier)});
	if (!written.Name.empty())
		copy->SetName(written.Name);
	return copy;
}

std::unique_ptr<SceneObject> TemplateBuilder::BuildObject(const ObjectTemplate& written, Layer layer)
{
	if (!written.Layer.empty())
		layer = FindLayer(written.Layer);
	std::unique_ptr<SceneObject> object = BeginObject(written);
	object->SetLayer(layer);
	if (!written.Tag.empty())
		object->SetTag(ObjectTag(written.Tag));
	object->SetActive(written.Active);
	object->SetLocal({written.Position, Quaternion::FromEuler(written.Rotation), written.Scale});
	for (const Owned<Component>& component : written.Components)
		if (component)
		{
			const Description& kind = KindOf(*component);
			Component* same = written.Like.empty() ? nullptr : object->Find(kind);
			_fillings.push_back({component.Get(), same ? same : &object->Add(kind), nullptr});
		}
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
	for (const auto& [read, made, copier] : _fillings)
		if (copier)
			copier->Fill(copier->Count());
		else
			CopyInto(made->Kind(), dynamic_cast<void*>(made), dynamic_cast<const void*>(read));
}

} // namespace rooftop
