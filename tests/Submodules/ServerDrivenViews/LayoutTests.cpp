/*
 * Checks views built from JSON layouts: which layouts are accepted, how outlets and actions are
 * connected, and where views end up after layout. Components register a layout under a name and
 * load it while being constructed, each from its own JSON. The tests then set bound objects,
 * rebind the properties, run layout on the screen and compare frames or values. Frames are
 * meaningful only after that layout pass, and most expected positions are sums of the constants in
 * the JSON.
 */
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Layouts/SSVDownloadedLayout.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/SSVHost.h"
#include "ServerDrivenViews/Views/SSVFloatingLayoutContainerView.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

#include <gtest/gtest.h>

namespace {

// Each test supplies the layout as JSON.
template <class Base>
struct JSONComponent : Base
{
    template <class... Arguments>
    JSONComponent(const QByteArray &json, const char *name, Arguments... arguments)
        : Base(name, arguments...), json(json)
    {
        // json is initialized after Base, so loading has to wait for the constructor body, where
        // makeLayout can read it.
        this->loadServerSideView();
    }
    // A refused layout gives no views, so at(0) fails instead of returning an empty root.
    std::shared_ptr<UIView> makeLayout() { return SSVDownloadedLayout(json).instantiate({*this}).at(0); }
    // Runs layout first so that the frame is current; a view with this tag must exist.
    QRectF frameOf(int tag)
    {
        this->layoutIfNeeded();
        return this->viewWithTag(tag)->frame();
    }
    QByteArray json;
};
using Plain = JSONComponent<SSVContainerView>;
using Floating = JSONComponent<SSVFloatingLayoutContainerView>;
using Cell = JSONComponent<SSVTableViewCell>;
// These names tie the layouts to components, so a component must be constructed with the same name
// to find its makeLayout.
const SSVShippedLayout plainLayout("Plain", &Plain::makeLayout), floatingLayout("Floating", &Floating::makeLayout),
    cellLayout("Cell", &Cell::makeLayout);

// Builds a layout with a single root view. Each argument is the inside of a JSON array or object,
// without the outer brackets, so it may be empty.
QByteArray layoutOf(const QByteArray &subviews, const QByteArray &constraints = {}, const QByteArray &outlets = {})
{
    return R"({"version": 1, "views": [{"class": "UIView", "id": "root", "subviews": [)" + subviews
        + R"(], "constraints": [)" + constraints + R"(]}], "outlets": {)" + outlets + "}}";
}

struct LayoutTests : testing::Test
{
    // Fixes the component's top, leading edge and width, and leaves its height to the constraints
    // in the JSON.
    template <class Component>
    std::shared_ptr<Component> show(const char *name, const QByteArray &json)
    {
        auto component = std::make_shared<Component>(json, name);
        addConstrainedSubviews(*screen, {component});
        activate(
            {component->top() == screen->top(), component->leading() == screen->leading(), component->width() == 320});
        return component;
    }
    const std::shared_ptr<UIView> screen = std::make_shared<UIView>(QRectF(0, 0, 320, 600));
};

struct Owner : Object
{
    const Fields &fields() const override
    {
        // Only title is required, so a layout that lacks this outlet must be refused.
        static const Fields table = Object::fields().with(
            {field("title", &Owner::title).required(), field("gap", &Owner::gap), field("note", &Owner::note)});
        return table;
    }
    std::shared_ptr<UILabel> title;
    std::shared_ptr<NSLayoutConstraint> gap;
    QString note;
};

// An accepted layout, and the starting point for the edits in the refusal test. Those edits search
// for exact pieces of this text, so rewording it can turn one into no edit at all.
const QByteArray validLayout = layoutOf(
    R"({"class": "UILabel", "id": "name", "attributes": {"textColor": "#11223380", "textAlignment": "center", "hiddenPredicate": "a == 1"}},
       {"class": "UIButton", "id": "more", "actions": {"touchUpInside": "toggle", "touchDown": "later"}})",
    R"("H:|-16-[name]-8-[more]|", {"id": "space", "first": "name.top", "second": "root.top", "constant": 8})",
    R"("gap": "space", "title": "name")");

} // namespace

TEST_F(LayoutTests, ConnectsOutletsAndKnownActions)
{
    Owner owner;
    int toggles = 0;
    // No action named later is supplied. That one is ignored and doesn't prevent the layout from
    // loading.
    const auto views = SSVDownloadedLayout(validLayout).instantiate({owner, {{"toggle", [&] { ++toggles; }}}});
    ASSERT_EQ(views.size(), 1u);
    // Alpha, here 80, comes last in a layout's colour, whereas Qt's own text form puts it first.
    EXPECT_EQ(owner.title->textColor(), QColor(0x11, 0x22, 0x33, 0x80));
    EXPECT_EQ(owner.title->textAlignment(), TextAlignment::Center);
    EXPECT_EQ(owner.gap->constant(), 8);
    // Index 1 is the button, by the order in the JSON. Both events are sent, but only
    // touchUpInside has a supplied action, so toggles becomes 1.
    static_cast<UIButton &>(*views[0]->subviews()[1]).sendActions(TouchDown | TouchUpInside);
    EXPECT_EQ(toggles, 1);
}

TEST_F(LayoutTests, RefusesWholeLayoutAndLeavesOwnerUnchanged)
{
    // Each pair spoils one aspect of the layout. For example, renaming "more" to "name" gives two
    // views the same id, root.width can't be matched with a top edge, and the outlet note is a
    // string that can't hold a constraint.
    const std::pair<const char *, const char *> edits[] = {
        {"\"version\": 1", "\"version\": 2"},
        {"UIButton", "UIWindow"},
        {"textColor", "fill"},
        {"#11223380", "mauve"},
        {"\"center\"", "7"},
        {"a == 1", "a =="},
        {"[more]", "[less]"},
        {"16", "1600000"},
        {"root.top", "root.width"},
        {"\"more\"", "\"name\""},
        {"touchDown", "shake"},
        {", \"title\": \"name\"", ""},
        {"\"title\": \"name\"", "\"title\": \"more\""},
        {"\"gap\":", "\"note\":"},
        {"}}", "}"},
    };
    for (const auto &[before, after] : edits) {
        Owner owner;
        EXPECT_TRUE(SSVDownloadedLayout(QByteArray(validLayout).replace(before, after)).instantiate({owner}).empty())
            << after;
        // Outlets are assigned only once the whole layout is accepted, so one that was valid by
        // itself must not remain set.
        EXPECT_FALSE(owner.title || owner.gap) << after;
    }
}

TEST_F(LayoutTests, TranslatesTagsAgainAfterLanguageChange)
{
    SSVHost::shared().localizedString = [](const QString &tag) { return "en " + tag; };
    // no_mail is looked up as a tag, while No_tag is shown as it stands.
    const auto view =
        show<Plain>("Plain", layoutOf(R"({"class": "UILabel", "attributes": {"tag": 1, "text": "no_mail"}},
                                                       {"class": "UILabel", "attributes": {"tag": 2, "text": "No_tag"}})"));
    EXPECT_EQ(view->viewWithTag(1)->value("text"), "en no_mail");
    SSVHost::shared().localizedString = [](const QString &tag) { return "de " + tag; };
    // Translation starts again from the original tag; working from the shown text would give "de
    // en no_mail".
    view->relocalizeAndRebindProperties();
    EXPECT_EQ(view->viewWithTag(1)->accessibilityLabel(), "de no_mail");
    EXPECT_EQ(view->viewWithTag(2)->value("text"), "No_tag");
}

TEST_F(LayoutTests, CollapsedViewTakesNoSpaceUntilRestored)
{
    // While a is shown, b starts at 10 + 30 + 5 = 45. Collapsing a removes its height and by
    // default the 10 above it, leaving 5. If the surrounding constraints are kept, 10 + 5 = 15
    // remains.
    const std::pair<QByteArray, double> kinds[] = {
        {"", 5}, {R"(, "predicateCollapsesSubviews": true, "predicateCollapsesSurroundingConstraints": false)", 15}};
    for (const auto &[attributes, collapsedTop] : kinds) {
        // inner asks for its height of 30 at priority 999, just below required, so collapsing a
        // can override it without a conflict.
        const auto view =
            show<Plain>("Plain",
                        layoutOf(
                            R"({"class": "UIView", "id": "a", "subviews": [{"class": "UIView", "id": "inner"}],
                "attributes": {"collapsedPredicate": "hide", "observeBindings": true)"
                                + attributes + R"(}},
               {"class": "UIView", "id": "b", "attributes": {"tag": 1}})",
                            R"("V:|-10-[a]-5-[b(20)]|", "V:|[inner(30@999)]|", "H:|[a]", "H:|[b]|")"));
        view->rebindProperties();
        // true comes twice to show that collapsing again doesn't lose the sizes needed for
        // restoring.
        for (const bool hides : {false, true, true, false}) {
            // Observation is on for the collapsed view, so setting hide takes effect without
            // another rebind.
            view->boundObjects()->set("hide", hides);
            screen->layoutIfNeeded();
            EXPECT_EQ(view->frameOf(1).top(), hides ? collapsedTop : 45) << attributes.constData();
        }
    }
}

TEST_F(LayoutTests, RepeaterReusesItemViewsAndStopsAtLastItem)
{
    const auto view = show<Plain>(
        "Plain",
        layoutOf(
            R"({"class": "SSVRepeaterView", "id": "list", "attributes": {"tag": 1, "itemViewClassname": "UILabel", "itemName": "text",
            "itemsKeypath": "names", "insets": [8, 4], "padding": 2, "repeatLimit": 3, "defaults": {"numberOfLines": 2}}})",
            R"("H:|[list]|", "V:|[list]|")"));
    // A reference to the live list, so it also shows the views left after the second rebind.
    const auto &items = view->viewWithTag(1)->subviews();
    view->boundObjects()->set("names", QStringList{"A", "B", "C", "D"});
    view->rebindProperties();
    screen->layoutIfNeeded();
    // Four names meet a repeatLimit of 3. A wrong count has to end the test here because the items
    // are indexed below.
    ASSERT_EQ(items.size(), 3u);
    EXPECT_EQ(items[0]->frame().topLeft(), QPointF(8, 4));
    EXPECT_EQ(items[1]->frame().top(), items[0]->frame().bottom() + 2);
    // The insets apply on the far sides too: 320 - 8 = 312 for the right edge, and 4 above the
    // bottom.
    EXPECT_EQ(items[2]->frame().bottomRight(), QPointF(312, view->frame().height() - 4));
    EXPECT_EQ(items[2]->value("numberOfLines"), 2);

    const auto first = items[0];
    view->boundObjects()->set("names", QStringList{"E"});
    view->rebindProperties();
    // The first view is kept and given the new text, and the two surplus views are removed.
    EXPECT_EQ(items, std::vector{first});
    EXPECT_EQ(first->value("text"), "E");
}

TEST_F(LayoutTests, FloatingColumnNarrowsMainViewsBesideIt)
{
    const auto subview = [](const char *id, const char *attributes) {
        return QString(R"({"class": "SSVFloatingLayoutSubview", "id": "%1", "attributes": {%2}})")
            .arg(id, attributes)
            .toUtf8();
    };
    // c stands before a and b in the JSON, so their order on screen has to come from sortOrder.
    const QByteArray json =
        layoutOf(QByteArrayList{subview("c", R"("tag": 3, "sortOrder": 3, "topMargin": 16)"),
                                subview("a", R"("tag": 1, "bottomMargin": 10)"),
                                subview("b", R"("sortOrder": 2, "topMargin": 30, "collapsedPredicate": "YES")"),
                                subview("side", R"("floatingMode": 1)"),
                                subview("clear", R"("tag": 4, "floatingMode": 2, "topMargin": 5)")}
                     .join(','),
                 R"json("V:[a(50)]", "V:[b(0)]", "V:[c(20)]", "V:[side(40)]", "H:[side(100)]", "V:[clear(10)]")json",
                 R"("contentSubviews": ["a", "b", "c", "side", "clear"])");
    for (const bool isRightToLeft : {false, true}) {
        const auto view = show<Floating>("Floating", json);
        // A low-priority height of zero makes the container shrink to its contents instead of
        // leaving its height undetermined.
        activate({(view->height() == 0).withPriority(UILayoutPriorityDefaultLow)});
        if (isRightToLeft)
            view->setSemanticContentAttribute(UISemanticContentAttribute::ForceRightToLeft);
        rebindPropertiesTo(*view, view->boundObjects());
        screen->layoutIfNeeded();
        // side takes 100 and a gap of 8, which leaves 320 - 108 = 212 beside it. Right to left,
        // the column is on the left and a begins at 108.
        EXPECT_EQ(view->frameOf(1), QRectF(isRightToLeft ? 108 : 0, 0, 212, 50));
        // side ends at 40, so c has the full width again. Of the margins 10 and 16 only the larger
        // counts, giving 50 + 16 = 66, and the collapsed b adds neither height nor margin.
        EXPECT_EQ(view->frameOf(3), QRectF(0, 66, 320, 20));
        // clear starts below c with its own margin: 66 + 20 + 5 = 91.
        EXPECT_EQ(view->frameOf(4).top(), 91);
    }
}

TEST_F(LayoutTests, CellRoundsHeightUpAndAddsSeparator)
{
    // 60.4 is rounded up to 61 and the separator adds 1, while a content height of 20 is raised to
    // the minimum of 44.
    for (const auto &[content, height] : {std::pair("20", 44), std::pair("60.4", 62)}) {
        Cell cell(layoutOf("", R"({"first": "root.height", "constant": )" + QByteArray(content) + "}"), "Cell",
                  UITableViewCellStyle::Default, QString());
        cell.rebindPropertiesAndRecalcHeight();
        EXPECT_EQ(cell.frame().height(), height);
    }
    // No layout has this name, so loading reports failure through its result.
    EXPECT_FALSE(SSVTableViewCell("NoLayout", UITableViewCellStyle::Default, {}).loadServerSideView());
}
