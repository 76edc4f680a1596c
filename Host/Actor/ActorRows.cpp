// The properties and methods of a plain actor, by the names that templates and the console use.

#include "Host/Actor/ActorObject.h"

namespace {

// The answer comes from the actorClass pointer, not from the C++ type. It starts at the plain
// actor's class, so an object of a derived type reads as "Actor" until that pointer is set.
Value ClassName(ActorObject& actor) { return actor.actorClass->name; }
Value Parent(ActorObject& actor) { return actor.parent; }
Value ScreenOf(ActorObject& actor) { return actor.Screen(); }

// No layer and layer 0 both read as 0, though they differ: without a layer the actor is drawn with
// its parent. Writing back the 0 that was read can therefore give it a layer of its own.
Value Layer(ActorObject& actor) { return actor.layer.value_or(0); }
void SetLayer(ActorObject& actor, const Value& layer) { actor.layer = As<std::optional<int>>(layer); }

// The two blends that templates ask for: the usual one, and light added to what lies below.
Value Shader(ActorObject& actor) {
  return actor.additive ? "SHADERTYPE_ADDITIVEALPHABLEND" : "SHADERTYPE_BLENDCOMBINEDALPHA";
}
// Any value but the additive name, an unknown one included, switches back to the usual blend.
void SetShader(ActorObject& actor, const Value& shader) { actor.additive = shader == "SHADERTYPE_ADDITIVEALPHABLEND"; }

Value Sampling(ActorObject& actor) { return actor.smoothImage ? "LinearFiltering" : "PointFiltering"; }
// The fallback here is smoothing: only the exact name PointFiltering turns it off.
void SetSampling(ActorObject& actor, const Value& sampling) { actor.smoothImage = sampling != "PointFiltering"; }

// The number picks one of the actor's two script lists, so assigning "scripts" replaces what that
// key started and leaves alone what "addScriptsDeprecated" started.
void SetScripts(ActorObject& actor, const Value& names) { actor.SetTemplateScripts(names, 0); }
void SetOlderScripts(ActorObject& actor, const Value& names) { actor.SetTemplateScripts(names, 1); }
// Both script keys read as an empty value, whatever scripts are running.
Value NoScripts(ActorObject&) { return {}; }

using A = ActorObject;

}  // namespace

// A field without a row, such as clipsChildren or drawnOffset, is not reachable through this
// table, and additive is reached only by way of shaderType. A null setter leaves a key with a
// getter alone. Accessor rows serve where an assignment does more than store: x, for one, sets the
// whole position, with the y read at that moment. The null after the name stands where ActorGroup
// below passes this class as its base.
const ActorClass ActorObject::kClass(
    "Actor", nullptr, NewActor<ActorObject>,
    {
        FieldRow<&A::name>("name"),
        FieldRow<&A::tag>("tag"),
        {"class", ClassName, nullptr},
        {"parent", Parent, nullptr},
        {"screen", ScreenOf, nullptr},
        FieldRow<&A::resizeOnSetImage>("resizeOnSetImage"),
        FieldRow<&A::autoFillParent>("autoFillParent"),
        AccessRow<&A::Image, &A::SetImage>("image"),
        AccessRow<&A::Image, &A::SetImage>("desiredImage"),  // no picture has to wait for a download
        AccessRow<&A::ImageFrameCount>("imageFrameCount"),
        FieldRow<&A::frame>("frame"),
        FieldRow<&A::imageFlipX>("imageFlipX"),
        FieldRow<&A::imageFlipY>("imageFlipY"),
        FieldRow<&A::isNonrectangular>("isNonrectangular"),
        AccessRow<&A::Size, &A::SetSize>("size"),
        AccessRow<&A::Width, &A::SetWidth>("width"),
        AccessRow<&A::Height, &A::SetHeight>("height"),
        AccessRow<&A::MaxDimensions, &A::SetMaxDimensions>("maxDimensions"),
        AccessRow<&A::Position, &A::SetPosition>("position"),
        AccessRow<&A::X, &A::SetX>("x"),
        AccessRow<&A::Y, &A::SetY>("y"),
        AccessRow<&A::GlobalPosition, &A::SetGlobalPosition>("globalPosition"),
        AccessRow<&A::CenterPoint, &A::SetCenterPoint>("center"),
        AccessRow<&A::Alignment, &A::SetAlignment>("alignment"),
        AccessRow<&A::AlignTo, &A::SetAlignTo>("alignTo"),
        AccessRow<&A::AlignmentOffset, &A::SetAlignmentOffset>("alignmentOffset"),
        AccessRow<&A::ExtraScale, &A::SetExtraScale>("extraScale"),
        AccessRow<&A::Rotation, &A::SetRotation>("rotationAngle"),
        AccessRow<&A::Rotation, &A::SetRotation>("rotation"),
        AccessRow<&A::ScalingPoint, &A::SetScalingPoint>("scalingPoint"),
        AccessRow<&A::RotationPoint, &A::SetRotationPoint>("rotationPoint"),
        AccessRow<&A::Visible, &A::SetVisible>("visible"),
        FieldRow<&A::active>("active"),
        AccessRow<&A::Alpha, &A::SetAlpha>("alpha"),
        AccessRow<&A::ColorValue, &A::SetColor>("color"),
        FieldRow<&A::zorder>("zorder"),
        {"layer", Layer, SetLayer},
        {"shaderType", Shader, SetShader},
        {"textureSamplingType", Sampling, SetSampling},
        FieldRow<&A::ignoreGamePause>("ignoreGamePause"),
        FieldRow<&A::rolloverable>("rolloverable"),
        {"scripts", NoScripts, SetScripts},
        {"addScriptsDeprecated", NoScripts, SetOlderScripts},
    },
    {
        MethodRow<&A::IsSliding>("IsSliding"),
        MethodRow<&A::IsGloballyVisible>("IsGloballyVisible"),
        MethodRow<&A::GlobalCenterPoint>("GetGlobalCenterPoint"),
        MethodRow<&A::Destroy>("Destroy"),
    });

// A template of this class groups others; it differs in nothing else.
static const ActorClass groupClass("ActorGroup", &ActorObject::kClass, NewActor<ActorObject>, {});
