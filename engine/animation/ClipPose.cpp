/*
 * Looks up the objects and float members that a clip moves when it is made, and then writes the
 * curves' values straight into them at each Show. Both lists run parallel to the clip's own, so
 * whatever isn't found is logged once and keeps an empty entry.
 */
#include "engine/animation/ClipPose.h"

#include "base/Log.h"
#include "base/text/Format.h"

namespace rooftop {

namespace {

void Show(const ObjectCurves& curves, SceneObject& object, float time)
{
	Placement place = object.Local();
	place.Position = curves.Position.Evaluate(time, place.Position);
	place.Scale = curves.Scale.Evaluate(time, place.Scale);
	// Without a rotation curve the object keeps the rotation it has.
	if (!curves.Rotation.IsEmpty())
		place.Rotation = Quaternion::FromEuler(curves.Rotation.Evaluate(time));
	object.SetLocal(place);
}

} // namespace

ClipPose::ClipPose(std::shared_ptr<const AnimationClip> clip, SceneObject& player) : _clip(std::move(clip))
{
	for (const ObjectCurves& curves : _clip->Objects)
		_objects.push_back(FindObject(curves.Path, player));
	for (const MemberCurve& curve : _clip->Members)
		_members.push_back(FindMember(curve, player));
}

Ref<SceneObject> ClipPose::FindObject(const std::string& path, SceneObject& player) const
{
	SceneObject* object = path.empty() ? &player : player.FindChild(path);
	if (!object)
		LogMissing(path, player);
	return object;
}

ClipPose::MemberPlace ClipPose::FindMember(const MemberCurve& curve, SceneObject& player) const
{
	const Ref<SceneObject> object = FindObject(curve.Path, player);
	const Description* kind = FindKind(curve.Component);
	Component* component = object && kind ? object->Find(*kind) : nullptr;
	// Member offsets count from the start of the whole object, which can differ from where its
	// Component part lies; the cast to void* finds that start.
	char* start = static_cast<char*>(dynamic_cast<void*>(component));
	if (component)
		for (const Member& member : AllMembers(component->Kind()))
			if (member.Name == curve.Member && member.Type->Shape == Shape::Float)
				return {*component, reinterpret_cast<float*>(start + member.Offset)};
	// If the object itself is missing, FindObject has logged that already.
	if (object)
		LogMissing(curve.Component + "." + curve.Member, *object);
	return {};
}

void ClipPose::LogMissing(std::string_view what, const SceneObject& object) const
{
	const std::string message = Format("There is no {0}, which the clip {1} moves.", what, _clip->Name);
	Log::Current().Write(LogType::Error, message, object.Path());
}

void ClipPose::Show(float time) const
{
	// The index ties each object to its curves, so an empty entry is passed over but never
	// removed.
	for (std::size_t i = 0; i < _objects.size(); ++i)
		if (_objects[i])
			rooftop::Show(_clip->Objects[i], *_objects[i], time);
	for (std::size_t i = 0; i < _members.size(); ++i)
		if (_members[i].Component)
			*_members[i].Value = _clip->Members[i].Curve.Evaluate(time);
}

} // namespace rooftop
