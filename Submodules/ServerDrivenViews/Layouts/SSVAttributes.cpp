/*
 * Defines which properties layouts can set or bind on views, labels, buttons and stack views. Each
 * table pairs a test for a view class with fields whose `write` converts a variant and calls a
 * setter. findLayoutAttribute searches the tables from front to back and then falls back to the
 * view's own fields. The layout code and the bindings share this lookup, and bindings keep the
 * returned pointer, so tables must neither move nor disappear once they are in the list.
 */
#include "ServerDrivenViews/Layouts/SSVAttributes.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIStackView.h"
#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "ServerDrivenViews/Views/SSVCollapse.h"

#include <list>

namespace {

using Axis = UILayoutConstraintAxis;

Field priorityAttribute(std::string_view name, void (LayoutContainer::*set)(float, Axis), Axis axis)
{
    // Clamped because a layout or a bound object can supply other numbers: 0 becomes 1 and 1500
    // becomes 1000.
    return layoutAttribute<UIView, int>(
        name, [set, axis](UIView &view, int priority) { (view.*set)(float(std::clamp(priority, 1, 1000)), axis); });
}

// Takes a plain or an attributed text.
template <class View, class Set, class SetAttributed>
Field textAttribute(std::string_view name, Set set, SetAttributed setAttributed)
{
    // The field keeps the type of the plain text, so that is how the attribute presents itself to
    // readers of its type.
    Field text = layoutAttribute<View, QString>(name, set);
    // The plain writer refuses a variant that holds an AttributedString, since layoutAttribute
    // demands the exact type, and the attributed writer then takes it. A number is refused by
    // both. The closure has its own copy of the plain writer, so replacing `text.write` doesn't
    // make it call itself.
    text.write = [plain = text.write, attributed = layoutAttribute<View, AttributedString>(name, setAttributed).write](
                     Object &view, const QVariant &value) { return plain(view, value) || attributed(view, value); };
    return text;
}

SSVAttributeTable viewAttributes()
{
    using enum UIViewContentMode;
    // The setters are a mix of member functions, lambdas for properties of the layer, and free
    // functions that take the view. layoutAttribute calls them through std::invoke, which accepts
    // each of these. For contentMode, a word outside the list is refused and the mode stays
    // unchanged.
    return SSVAttributeTable::of<UIView>({
        layoutAttribute<UIView, double>("borderWidth",
                                        [](UIView &view, double width) { view.layer()->setBorderWidth(width); }),
        layoutAttribute<UIView, QColor>("borderColor",
                                        [](UIView &view, const QColor &color) { view.layer()->setBorderColor(color); }),
        layoutAttribute<UIView, double>("cornerRadius",
                                        [](UIView &view, double radius) { view.layer()->setCornerRadius(radius); }),
        layoutAttribute<UIView, bool>("clipsToBounds", &UIView::setClipsToBounds),
        layoutAttribute<UIView, QString>("accessibilityLabel", &UIView::setAccessibilityLabel),
        layoutAttribute<UIView, bool>("isAccessibilityElement", &UIView::setIsAccessibilityElement),
        layoutAttribute<UIView, bool>("observeBindings", setObserveBindings),
        layoutAttribute<UIView, bool>("collapsed", setCollapsed),
        layoutAttribute<UIView, bool>("predicateCollapsesSurroundingConstraints",
                                      setPredicateCollapsesSurroundingConstraints),
        layoutAttribute<UIView, bool>("predicateCollapsesSubviews", setPredicateCollapsesSubviews),
        priorityAttribute("horizontalHugging", &UIView::setContentHuggingPriority, Axis::Horizontal),
        priorityAttribute("verticalHugging", &UIView::setContentHuggingPriority, Axis::Vertical),
        priorityAttribute("horizontalCompressionResistance", &UIView::setContentCompressionResistancePriority,
                          Axis::Horizontal),
        priorityAttribute("verticalCompressionResistance", &UIView::setContentCompressionResistancePriority,
                          Axis::Vertical),
        wordAttribute("contentMode", &UIView::setContentMode,
                      {{"scaleToFill", ScaleToFill},
                       {"scaleAspectFit", ScaleAspectFit},
                       {"scaleAspectFill", ScaleAspectFill},
                       {"center", Center},
                       {"top", Top},
                       {"bottom", Bottom},
                       {"left", Left},
                       {"right", Right}}),
    });
}

SSVAttributeTable labelAttributes()
{
    using enum TextAlignment;
    using enum LineBreakMode;
    // An invalid colour, which is what a default-constructed QColor is, sets the text to black.
    // The scale factor is kept between 0.1 and 1, so 0 becomes 0.1. "text" takes a plain or an
    // attributed text through the same name, so a binding needn't know which one the object
    // supplies.
    return SSVAttributeTable::of<UILabel>({
        textAttribute<UILabel>("text", &UILabel::setText, &UILabel::setAttributedText),
        layoutAttribute<UILabel, QColor>(
            "textColor",
            [](UILabel &label, const QColor &color) { label.setTextColor(color.isValid() ? color : Qt::black); }),
        layoutAttribute<UILabel, double>(
            "minimumScaleFactor",
            [](UILabel &label, double factor) { label.setMinimumScaleFactor(std::clamp(factor, 0.1, 1.0)); }),
        wordAttribute(
            "textAlignment", &UILabel::setTextAlignment,
            {{"left", Left}, {"center", Center}, {"right", Right}, {"justified", Justified}, {"natural", Natural}}),
        wordAttribute("lineBreakMode", &UILabel::setLineBreakMode,
                      {{"wordWrapping", WordWrapping},
                       {"charWrapping", CharWrapping},
                       {"clipping", Clipping},
                       {"truncatingHead", TruncatingHead},
                       {"truncatingTail", TruncatingTail},
                       {"truncatingMiddle", TruncatingMiddle}}),
    });
}

SSVAttributeTable buttonAttributes()
{
    // Used by "title" for plain texts. The order of the two calls leaves the plain title as the
    // last one set.
    const auto setTitle = [](UIButton &button, const QString &title) {
        // An attributed title from an earlier binding would take precedence.
        button.setAttributedTitle({});
        button.setTitle(title);
    };
    // Shared by "title" and "attributedTitle". The plain title is left alone, because the
    // attributed one takes precedence over it.
    const auto setAttributedTitle = [](UIButton &button, const AttributedString &title) {
        button.setAttributedTitle(title);
    };
    // Builds one field per button state. The state is captured by value, because the field
    // outlives this call.
    const auto titleColor = [](std::string_view name, unsigned state) {
        return layoutAttribute<UIButton, QColor>(
            name, [state](UIButton &button, const QColor &color) { button.setTitleColor(color, state); });
    };
    // "font" and "labelAdjustsFontSizeToFitWidth" go to the button's title label. The latter is a
    // flag for layouts but a scale factor for the label: true allows shrinking to 0.5, and false
    // sets 1, which means no shrinking.
    return SSVAttributeTable::of<UIButton>({
        textAttribute<UIButton>("title", setTitle, setAttributedTitle),
        layoutAttribute<UIButton, AttributedString>("attributedTitle", setAttributedTitle),
        titleColor("titleColor", StateNormal),
        titleColor("selectedTitleColor", StateSelected),
        layoutAttribute<UIButton, UIImage>("image",
                                           [](UIButton &button, const UIImage &image) { button.setImage(image); }),
        layoutAttribute<UIButton, UIFont>(
            "font", [](UIButton &button, const UIFont &font) { button.titleLabel()->setFont(font); }),
        layoutAttribute<UIButton, bool>(
            "labelAdjustsFontSizeToFitWidth",
            [](UIButton &button, bool adjusts) { button.titleLabel()->setMinimumScaleFactor(adjusts ? 0.5 : 1); }),
    });
}

SSVAttributeTable stackAttributes()
{
    using Alignment = UIStackViewAlignment;
    using enum UIStackViewDistribution;
    // The alignments are written with their prefix because the distribution also has a Fill, and a
    // second `using enum` would declare that name twice. Both word lists contain "fill", which is
    // no conflict, since each attribute looks words up in its own list.
    return SSVAttributeTable::of<UIStackView>({
        layoutAttribute<UIStackView, double>("spacing", &UIStackView::setSpacing),
        wordAttribute("axis", &UIStackView::setAxis, {{"horizontal", Axis::Horizontal}, {"vertical", Axis::Vertical}}),
        wordAttribute("alignment", &UIStackView::setAlignment,
                      {{"fill", Alignment::Fill},
                       {"leading", Alignment::Leading},
                       {"top", Alignment::Top},
                       {"center", Alignment::Center},
                       {"trailing", Alignment::Trailing},
                       {"bottom", Alignment::Bottom},
                       {"firstBaseline", Alignment::FirstBaseline},
                       {"lastBaseline", Alignment::LastBaseline}}),
        wordAttribute("distribution", &UIStackView::setDistribution,
                      {{"fill", Fill},
                       {"fillEqually", FillEqually},
                       {"fillProportionally", FillProportionally},
                       {"equalSpacing", EqualSpacing},
                       {"equalCentering", EqualCentering}}),
    });
}

// Subclasses first. A list, because bindings point to their attribute.
std::list<SSVAttributeTable> &attributeTables()
{
    // The table for UIView applies to every view, so it comes last; in front it would hide an
    // attribute of the same name in a subclass's table.
    return singleton(
        [] { return std::list{stackAttributes(), buttonAttributes(), labelAttributes(), viewAttributes()}; });
}

} // namespace

void addLayoutAttributes(SSVAttributeTable table)
{
    // Added in front, so the new table wins over existing ones for the same name and class. The
    // nodes of a std::list don't move, so pointers to attributes in the earlier tables stay valid.
    // Bindings that were set before keep the attribute they found then.
    attributeTables().push_front(std::move(table));
}

const Field *findLayoutAttribute(const UIView &view, std::string_view name)
{
    // The search continues if a table has the name but is meant for another class. For "title" on
    // a button, the stack table has no such name, and the button table has it and applies.
    for (const SSVAttributeTable &table : attributeTables()) {
        if (const Field *attribute = table.attributes.find(name); attribute && table.appliesTo(view))
            return attribute;
    }
    // Reached only if no table has a matching attribute. Fields without a writer and secret fields
    // are reported as absent, so a layout can neither set nor bind them.
    const Field *field = view.fields().find(name);
    return field && field->write && !field->isSecret ? field : nullptr;
}
