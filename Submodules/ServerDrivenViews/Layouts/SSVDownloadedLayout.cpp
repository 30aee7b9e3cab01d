/*
 * Builds a tree of views from a parsed JSON description and ties it to an owner object. A first
 * pass creates the views depth first, with their attributes and actions, and collects their ids.
 * Later passes resolve constraints and then outlets against those ids. A failed check throws a
 * LayoutError, which instantiate() turns into an empty result, so the caller gets a complete tree
 * or none. The owner's own outlets are connected last, so that an earlier failure leaves them as
 * they were.
 */
#include "ServerDrivenViews/Layouts/SSVDownloadedLayout.h"

#include "Platform/Controls/UIControl.h"
#include "Platform/Layout/VisualFormat.h"
#include "Platform/Views/UIStackView.h"
#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "ServerDrivenViews/Layouts/SSVAttributeValue.h"
#include "ServerDrivenViews/Layouts/SSVAttributes.h"
#include "ServerDrivenViews/Layouts/SSVNibLoader.h"
#include "ServerDrivenViews/Views/SSVRepeaterView.h"

#include <QJsonArray>
#include <QJsonDocument>

namespace {

struct LayoutError
{
    // Kept as a bare pointer and read after the stack has unwound, so it must be a string literal.
    const char *reason;
    QString name;
};

void require(bool condition, const char *reason, const QString &name = {})
{
    if (!condition)
        throw LayoutError{reason, name};
}

// These two accept an absent value as an empty one.
QJsonObject objectIn(const QJsonValue &value)
{
    // An explicit null is neither of these: "attributes": null refuses the layout, while leaving
    // the key out is fine.
    require(value.isObject() || value.isUndefined(), "expected an object");
    return value.toObject();
}

QJsonArray arrayIn(const QJsonValue &value)
{
    require(value.isArray() || value.isUndefined(), "expected an array");
    return value.toArray();
}

// The fallback stands in for a missing key only. A string such as "12" is refused, not converted.
double numberIn(const QJsonValue &value, double fallback)
{
    require(value.isDouble() || value.isUndefined(), "expected a number");
    return value.toDouble(fallback);
}

// One instantiation. Throws LayoutError.
class LayoutBuilder
{
public:
    LayoutBuilder(const SSVOwner &owner, const Bundle *images) : owner_(owner), images_(images) {}

    SSVLayout::Views build(const QJsonObject &document)
    {
        // Text that isn't a JSON object arrives here as an empty object, whose missing version is
        // refused.
        require(document["version"] == 1, "unsupported version");
        SSVLayout::Views topLevelViews;
        for (const QJsonValue description : arrayIn(document["views"]))
            topLevelViews.push_back(makeView(objectIn(description)));
        // Callers read an empty result as a failure, so a layout without views can't count as a
        // success.
        require(!topLevelViews.empty(), "no views");

        // Constraints and outlets may refer to views that come later in the file.
        for (const auto &[view, description] : views_) {
            // A child joins its parent only once it is complete, so constraints between a view and
            // its ancestors or siblings can't be activated until all trees are built.
            for (const QJsonValue constraint : arrayIn(description["constraints"]))
                addConstraints(constraint);
        }
        // Comes after all constraints, because makeConstraint() registers their ids and an outlet
        // may name a constraint.
        for (const auto &[view, description] : views_)
            connectOutlets(*view, objectIn(description["outlets"]));
        // A nested component that hit the limit has already fallen back to its shipped layout and
        // looks normal here. The loader's flag is what makes the enclosing layouts fail too.
        require(!SSVNibLoader::shared().isNestingExcessive(), "too many nested components");

        const QJsonObject outlets = objectIn(document["outlets"]);
        // A key that is absent from the outlets gives an invalid QVariant, which is null. The
        // check runs before anything is written to the owner.
        for (const Field &field : owner_.object.fields().all())
            require(!field.isRequired || !objectsNamed(outlets[field.key]).isNull(), "missing outlet", field.key);
        // Must stay the last step that can fail: connectOutlets() undoes its own writes, but
        // nothing would undo them after a later failure.
        connectOutlets(owner_.object, outlets);
        return topLevelViews;
    }

private:
    static constexpr size_t maximumViews = 300, maximumConstraints = 1500;

    std::shared_ptr<UIView> makeView(const QJsonObject &description)
    {
        // Counts the whole tree, not one level: with 300 views recorded, the next one is refused
        // before it is created. A nested downloaded component has a builder, and so a count, of
        // its own.
        require(views_.size() < maximumViews, "too many views");
        const QString className = description["class"].toString();
        const SSVViewRegistry::Maker make = SSVViewRegistry::shared().maker(className);
        require(make != nullptr, "unknown class", className);
        const std::shared_ptr<UIView> view = make();
        // Otherwise the view's autoresizing mask would become constraints that compete with those
        // of the layout.
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        views_.emplace_back(view, description);
        // Only views enter namedViews_, so an anchor or a visual format can't refer to a
        // constraint by its id.
        if (const QString id = addName(description, view); !id.isEmpty())
            namedViews_.insert(id, view);

        auto *stack = dynamic_cast<UIStackView *>(view.get());
        for (const QJsonValue child : arrayIn(description["subviews"])) {
            const std::shared_ptr<UIView> subview = makeView(objectIn(child));
            // A stack view lays out its arranged subviews only; a plain addSubview() would leave
            // the child out of the stacking.
            stack ? stack->addArrangedSubview(subview) : view->addSubview(subview);
        }
        setAttributes(*view, objectIn(description["attributes"]));
        connectActions(*view, objectIn(description["actions"]));
        // An item view that contains its own repeater must show up as nesting now, not as recursion while binding.
        if (auto *repeater = dynamic_cast<SSVRepeaterView *>(view.get()))
            repeater->itemViewAtIndex(0);
        return view;
    }

    // Returns the id, or an empty string if there is none. Views and constraints share one set of
    // ids, so a constraint can't reuse the id of a view. Empty ids are never stored, so objects
    // without one don't clash.
    QString addName(const QJsonObject &description, const std::shared_ptr<Object> &object)
    {
        QString id = description["id"].toString();
        require(!objects_.contains(id), "duplicate id", id);
        if (!id.isEmpty())
            objects_.insert(id, object);
        return id;
    }

    void setAttributes(UIView &view, const QJsonObject &attributes)
    {
        // QJsonObject iterates in the order of its sorted keys, so attributes are applied in that
        // order and not as written in the document.
        for (auto entry = attributes.begin(); entry != attributes.end(); ++entry) {
            const std::string name = entry.key().toStdString();
            if (const Field *attribute = findLayoutAttribute(view, name)) {
                // The type of the attribute's current value goes along with its kind to guide the
                // conversion from JSON.
                const auto value =
                    attributeValue(*entry, attribute->type.kind, attribute->read(view).metaType(), images_);
                require(value && attribute->write(view, *value), "invalid value", entry.key());
            } else {
                // A name that is no attribute can still be a binding, but only with a string
                // value. A misspelled attribute with a number is therefore refused without trying
                // a binding.
                require(entry->isString() && setBinding(view, name, entry->toString()),
                        "unknown attribute or invalid binding", entry.key());
            }
        }
    }

    void connectActions(UIView &view, const QJsonObject &actions) const
    {
        static const QHash<QString, UIControlEvents> events{
            {"touchDown", TouchDown},
            {"touchUpInside", TouchUpInside},
            {"touchUpOutside", TouchUpOutside},
            {"touchCancel", TouchCancel},
            {"valueChanged", ValueChanged},
            {"editingDidBegin", EditingDidBegin},
            {"editingChanged", EditingChanged},
            {"editingDidEnd", EditingDidEnd},
            {"editingDidEndOnExit", EditingDidEndOnExit},
        };
        auto *control = dynamic_cast<UIControl *>(&view);
        for (auto entry = actions.begin(); entry != actions.end(); ++entry) {
            // For a view that isn't a control, control is null and the first entry is refused; an
            // empty set of actions is fine for any view.
            require(control && events.contains(entry.key()), "unknown event", entry.key());
            // The layout may be written for a later version of the application, so an unknown action is only dropped.
            if (const auto action = owner_.actions.value(entry->toString()))
                control->on(events[entry.key()], guarded(&owner_.object, action));
        }
    }

    // A string is a visual format and can yield several constraints; an object yields exactly one.
    void addConstraints(const QJsonValue &description)
    {
        const LayoutConstraints constraints = description.isString()
            ? constraintsWithVisualFormat(description.toString(), 0, {}, namedViews_)
            : LayoutConstraints{makeConstraint(objectIn(description))};
        require(!constraints.empty(), "invalid format", description.toString());
        // Counts constraints, not descriptions. With 1499 so far, "H:[a]-[b]-[c]" adds two and is
        // refused at 1501, before either is activated.
        constraintCount_ += constraints.size();
        require(constraintCount_ <= maximumConstraints, "too many constraints");
        for (const auto &constraint : constraints) {
            const double multiplier = constraint->multiplier(), priority = constraint->priority();
            // Checked on the finished constraints, so that numbers written inside a visual format
            // obey the same limits as those in an object.
            require(std::abs(constraint->constant()) <= SSVMaximumLength && multiplier >= 0.001 && multiplier <= 1000
                        && priority >= 1 && priority <= UILayoutPriorityRequired,
                    "constraint out of range");
            constraint->setActive(true);
            // Whether activation worked shows only in the state afterwards, so this check has to
            // follow setActive().
            require(constraint->isActive(), "constraint between unrelated views");
        }
    }

    std::shared_ptr<NSLayoutConstraint> makeConstraint(const QJsonObject &description)
    {
        static const QHash<QString, NSLayoutRelation> relations{{"==", NSLayoutRelation::Equal},
                                                                {"<=", NSLayoutRelation::LessThanOrEqual},
                                                                {">=", NSLayoutRelation::GreaterThanOrEqual}};
        const QString relation = description["relation"].toString("==");
        require(relations.contains(relation), "unknown relation", relation);
        const Anchor first = anchorNamed(description["first"].toString());
        const Anchor second = description.contains("second") ? anchorNamed(description["second"].toString()) : Anchor();
        // Without "second", the default anchor has no item and the kind Size. So "a.width" with
        // the constant 40 is a valid fixed width, while "a.top" with only a constant is refused.
        require(first.kind == second.kind, "constraint between different kinds of anchor");

        auto constraint = std::make_shared<NSLayoutConstraint>(
            first.item, first.attribute, relations[relation], second.item, second.attribute,
            numberIn(description["multiplier"], 1), numberIn(description["constant"], 0));
        // The clamp keeps huge numbers within the range of a float without making them valid: 5000
        // becomes 1001 and -3 becomes 0, and addConstraints() refuses both.
        constraint->setPriority(
            float(std::clamp(numberIn(description["priority"], UILayoutPriorityRequired), 0.0, 1001.0)));
        addName(description, constraint);
        return constraint;
    }

    struct Anchor
    {
        NSLayoutAttribute attribute = NSLayoutAttribute::NotAnAttribute;
        LayoutAnchorKind kind = LayoutAnchorKind::Size;
        LayoutItem *item = nullptr;
    };

    // "name.top"
    Anchor anchorNamed(const QString &name) const
    {
        using enum NSLayoutAttribute;
        using enum LayoutAnchorKind;
        static const QHash<QString, std::pair<NSLayoutAttribute, LayoutAnchorKind>> attributes{
            {"leading", {Leading, Horizontal}},
            {"trailing", {Trailing, Horizontal}},
            {"left", {Left, Horizontal}},
            {"right", {Right, Horizontal}},
            {"centerX", {CenterX, Horizontal}},
            {"top", {Top, Vertical}},
            {"bottom", {Bottom, Vertical}},
            {"centerY", {CenterY, Vertical}},
            {"firstBaseline", {FirstBaseline, Vertical}},
            {"lastBaseline", {LastBaseline, Vertical}},
            {"width", {Width, Size}},
            {"height", {Height, Size}},
        };
        // Splits at the first dot: "title.top" gives "title" and "top". An id that itself contains
        // a dot can't be used here, since "a.b.top" would look for the attribute "b.top" of "a".
        LayoutItem *item = namedViews_.value(name.section(u'.', 0, 0)).item;
        const auto found = attributes.constFind(name.section(u'.', 1));
        require(item && found != attributes.cend(), "unknown anchor", name);
        return {found->first, found->second, item};
    }

    // Replaces the ids in an id, a list or a set by their objects.
    QVariant objectsNamed(const QJsonValue &ids) const
    {
        if (ids.isUndefined())
            return {};
        if (ids.isArray()) {
            QVariantList list;
            for (const QJsonValue id : ids.toArray())
                list.append(objectsNamed(id));
            return list;
        }
        if (ids.isObject()) {
            QVariantMap set;
            for (const QString &key : ids.toObject().keys())
                set.insert(key, objectsNamed(ids[key]));
            return set;
        }
        // A JSON null or a number ends up here as an empty id, which addName() never stores, and
        // is refused.
        require(objects_.contains(ids.toString()), "unknown id", ids.toString());
        return QVariant::fromValue(objects_[ids.toString()]);
    }

    // Connects all of them or none.
    void connectOutlets(Object &object, const QJsonObject &outlets) const
    {
        // Holds the value of each field from before its write. If a later entry throws, the guard
        // writes them back while the stack unwinds. Keys are unique, so no field occurs twice and
        // the order of restoring doesn't matter.
        std::vector<std::pair<const Field *, QVariant>> previous;
        auto undo = qScopeGuard([&] {
            for (const auto &[outlet, value] : previous)
                outlet->write(object, value);
        });
        for (auto entry = outlets.begin(); entry != outlets.end(); ++entry) {
            const Field *outlet = object.fields().find(entry.key().toStdString());
            const FieldKind kind = entry->isArray() ? FieldKind::List : FieldKind::Object;
            // A field without a write function is read-only. Testing for it here also keeps the
            // calls below from reaching an empty function.
            require(outlet && outlet->write && !outlet->isSecret && outlet->type.kind == kind, "unknown outlet",
                    entry.key());
            previous.emplace_back(outlet, outlet->read(object));
            // The ids are resolved without regard to class; it is the field's write function that
            // rejects an object of the wrong one.
            require(outlet->write(object, objectsNamed(*entry)), "outlet of the wrong class", entry.key());
        }
        undo.dismiss();
    }

    const SSVOwner &owner_;
    const Bundle *const images_;
    // Parents precede their children, because makeView() records a view before it descends. The
    // descriptions are kept for the later passes.
    std::vector<std::pair<std::shared_ptr<UIView>, const QJsonObject>> views_;
    QHash<QString, std::shared_ptr<Object>> objects_;
    LayoutViews namedViews_;
    size_t constraintCount_ = 0;
};

} // namespace

// Parsing happens once, here, and reports nothing; broken JSON shows up as a failure of
// instantiate().
SSVDownloadedLayout::SSVDownloadedLayout(const QByteArray &json, std::shared_ptr<const Bundle> images)
    : document_(QJsonDocument::fromJson(json).object()), images_(std::move(images))
{
}

SSVLayout::Views SSVDownloadedLayout::instantiate(const SSVOwner &owner) const
{
    try {
        // A new builder for each call starts with no ids and a count of zero, so one layout can be
        // instantiated repeatedly, even while an outer instantiation of it is still running.
        return LayoutBuilder(owner, images_.get()).build(document_);
    } catch (const LayoutError &error) {
        // The name may be text of any length from the document, so the log gets 80 characters at
        // most.
        qWarning("Exception instantiating NIB: %s %s", error.reason, qUtf8Printable(error.name.left(80)));
        return {};
    }
}
