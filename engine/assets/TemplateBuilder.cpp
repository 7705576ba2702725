/*
 * Builds scene objects in two passes. Build makes the objects and components at once, either new
 * or copied from the template that they are like, and queues the work of giving them values.
 * References can then be set between them, and Fill runs the queue in the order it was made. That
 * order matters: a copy takes over its template's values first, and what its own text says
 * differently goes on top. The queue points into the written templates and the made objects, so
 * both must live until Fill has run.
 */
#include "engine/assets/TemplateBuilder.h"

#include "base/Errors.h"
#include "base/records/Copy.h"
#include "engine/canvas/Rectangle.h"
#include "engine/canvas/RectanglePlace.h"
#include "engine/scene/Layers.h"
#include "engine/scene/ObjectCopier.h"

namespace rooftop {

namespace {

// A copier redirects only references to things that were already referred to before it began.
void ReferToAll(SceneObject& object)
{
	Ref<SceneObject> reference(object);
	object.ForAll<Component>([](Component& component) { Ref<Component> reference(component); });
	for (SceneObject& child : object.Children())
		ReferToAll(child);
}

} // namespace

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
	if (std::unique_ptr<SceneObject> copy = written.Like.empty() ? nullptr : CopyLike(written))
	{
		if (copy->Layer() == Layer::Default) // otherwise it keeps the layer of its template
			copy->SetLayer(layer);
		Describe(*copy, written, layer, true);
		return copy;
	}
	std::unique_ptr<SceneObject> object(new SceneObject(written.Name));
	Describe(*object, written, layer, false);
	return object;
}

std::unique_ptr<SceneObject> TemplateBuilder::CopyLike(const ObjectTemplate& written)
{
	SceneObject* original = _find(written.Like);
	if (!original)
	{
		_reader.Refuse(written.Like, "There is no template named \"" + written.Like + "\" that it can be like.");
		return nullptr;
	}
	// Must come before the copier is made, which otherwise wouldn't redirect references to parts
	// that nobody had referred to.
	ReferToAll(*original);
	const auto copier = std::make_shared<ObjectCopier>(*original);
	// The copier is shared, since this step needs it after the method has returned. It is queued
	// before Describe queues the copy's own changes, which it would otherwise overwrite.
	_fills.push_back([copier] { copier->Fill(copier->Count()); });
	return copier->Take();
}

void TemplateBuilder::Describe(SceneObject& object, const ObjectTemplate& written, Layer layer, bool isCopy)
{
	if (!written.Name.empty())
		object.SetName(written.Name);
	if (!isCopy || !written.Layer.empty())
		object.SetLayer(layer);
	if (!written.Tag.empty())
		object.SetTag(ObjectTag(written.Tag));
	if (written.Active)
		object.SetActive(*written.Active);
	// A copy keeps the placement of its template if all three have their default values. If one
	// differs, all three are set together.
	const bool isMoved = written.Position != Vector3() || written.Rotation != Vector3() || written.Scale != Vector3::One;
	if (isMoved || !isCopy)
		object.SetLocal({written.Position, Quaternion::FromEuler(written.Rotation), written.Scale});
	// A Place needs a Rectangle to act on. If the components list one as well, that changes this
	// one instead of adding a second, and Place, queued after the components, has the last word.
	if (!written.Place.empty() && !object.Find<Rectangle>())
		object.Add<Rectangle>();
	for (const Owned<Component>& component : written.Components)
		if (component)
			AddComponent(object, *component, isCopy || (!written.Place.empty() && &KindOf(*component) == &RecordOf<Rectangle>::Info));
	if (!written.Place.empty())
		Place(object, written.Place);
	// In a copy, a child with the name of one that came along describes that child further; other
	// children are built and attached.
	for (const ObjectTemplate& child : written.Children)
		if (child.Name.empty() && child.Like.empty())
			_reader.Refuse(child, "An object needs a Name, or a template that it is Like.");
		else if (SceneObject* same = isCopy ? object.FindChild(child.Name) : nullptr)
			Describe(*same, child, layer, true);
		else
			object.Attach(BuildObject(child, layer));
}

void TemplateBuilder::AddComponent(SceneObject& object, const Component& read, bool isCopy)
{
	// Only a component of exactly this kind is changed in place; if Find answers one of another
	// kind, a new one is added.
	Component* same = isCopy ? object.Find(KindOf(read)) : nullptr;
	if (same && &same->Kind() == &KindOf(read))
		return _fills.push_back([this, same, &read] { Change(*same, read); });
	Component& made = object.Add(KindOf(read));
	_fills.push_back([&made, &read] {
		// The casts to void yield the address of the complete object, whatever base it is seen
		// through, to go with the description of its actual kind.
		CopyInto(made.Kind(), dynamic_cast<void*>(&made), dynamic_cast<const void*>(&read));
	});
}

// Copies only members that the content names. The others would overwrite what the copy took from
// its template.
void TemplateBuilder::Change(Component& made, const Component& read) const
{
	for (const Member& member : AllMembers(KindOf(read)))
		if (const void* value = member.In(dynamic_cast<const void*>(&read)); _reader.IsNamed(value))
			CopyInto(*member.Type, member.In(dynamic_cast<void*>(&made)), value);
}

void TemplateBuilder::Place(SceneObject& object, const std::string& place)
{
	try
	{
		// RectanglePlace reads the text here, while the step is queued, so that a malformed one is
		// caught below and not thrown out of Fill.
		Rectangle& rectangle = *object.Find<Rectangle>();
		_fills.push_back([&rectangle, wanted = RectanglePlace(place)] { wanted.Apply(rectangle); });
	}
	catch (const FormatException& error)
	{
		_reader.Refuse(place, error.what());
	}
}

Layer TemplateBuilder::FindLayer(const std::string& name)
{
	try
	{
		return Layers::Current().Find(name);
	}
	catch (const KeyNotFoundException& error)
	{
		_reader.Refuse(name, error.what());
		return Layer::Default;
	}
}

// The name "." means the top itself. Unlike the building steps, which refuse and go on, this
// throws when the object or component isn't there.
void TemplateBuilder::SetReference(const ContentLink& link, SceneObject& top)
{
	const Description& wanted = *link.Type->Element;
	AnyRef& reference = *static_cast<AnyRef*>(link.Member);
	SceneObject* object = link.Name == "." ? &top : top.FindChild(link.Name);
	if (!object)
		throw ConfigurationException("There is no object \"" + link.Name + "\" in the template.");
	if (&wanted == &RecordOf<SceneObject>::Info)
		return reference.SetUntyped(object, *object);
	Component* component = object->Find(wanted);
	if (!component)
		throw ConfigurationException("\"" + link.Name + "\" has no " + std::string(wanted.Name) + ".");
	reference.SetUntyped(component->SeenAs(wanted), *component);
}

void TemplateBuilder::Fill()
{
	// Empties the queue first, so a later Fill doesn't repeat these steps.
	for (const std::function<void()>& fill : std::exchange(_fills, {}))
		fill();
}

} // namespace rooftop
