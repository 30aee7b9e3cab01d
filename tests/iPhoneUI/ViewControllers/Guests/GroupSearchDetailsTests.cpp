/*
 * Checks the summary of rooms, adults and children: its wording, the order of its columns, its
 * taps and its fit in large text. Most checks read the labels through texts(), which turns their
 * positions on screen into a plain list, so a test can compare layout and wording at once. The
 * fixture opens one summary with default values, and some tests replace it or build their own.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Support/Driver.h"
#include "Support/Printing.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"

#include <gtest/gtest.h>

namespace {

class GroupSearchDetailsTests : public ScreensUnderTest
{
protected:
    GroupSearchDetailsTests()
    {
        summary->setFrame({0, 100, 375, 80});
        summary->setBackgroundColor(Qt::white);
        driver.open(summary);
    }

    // From left to right, each column from top to bottom.
    QStringList texts()
    {
        summary->layoutIfNeeded();
        std::vector<UILabel *> labels;
        for (const auto &subview : summary->subviews()) {
            if (auto *label = dynamic_cast<UILabel *>(subview.get()))
                labels.push_back(label);
        }
        // Left edges are rounded so that labels of one column still sort together when they differ
        // by a fraction of a point. Their tops then decide the order within the column.
        std::ranges::sort(labels, {}, [](const UILabel *label) {
            return std::pair(std::round(label->frame().left()), label->frame().top());
        });
        QStringList texts;
        for (const UILabel *label : labels)
            texts.append(label->text());
        return texts;
    }

    std::shared_ptr<RZGroupSearchDetailsView> summary = std::make_shared<RZGroupSearchDetailsView>();
};

} // namespace

TEST_F(GroupSearchDetailsTests, EachTitleFollowsItsNumber)
{
    EXPECT_EQ(texts(), QStringList({"1", "Room", "2", "Adults", "0", "Children"}));
    // The arguments are adults, rooms and the ages of the children, so this is two adults, one
    // room and a child of four.
    summary->setGroupSearchOptions(RZGuestInfo(2, 1, {4}));
    EXPECT_EQ(texts(), QStringList({"1", "Room", "2", "Adults", "1", "Child"}));
    summary->setGroupSearchOptions(RZGuestInfo(1, 2, {4}));
    EXPECT_EQ(texts(), QStringList({"2", "Rooms", "1", "Adult", "1", "Child"}));
    summary->setCompactMode(true);
    EXPECT_EQ(texts(), QStringList({"Rooms", "2", "Adult", "1", "Child", "1"}));
    EXPECT_EQ(summary->accessibilityLabel(), "2 rooms, 1 adult, 1 child");
}

TEST_F(GroupSearchDetailsTests, ColumnsFollowLayoutDirection)
{
    speak("ar");
    for (const bool isTablet : {false, true}) {
        Device::setTablet(isTablet);
        // The summary from the fixture was made before the language and device were set, so each
        // round builds a new one.
        summary = std::make_shared<RZGroupSearchDetailsView>();
        summary->setFrame({0, 100, 375, 80});
        driver.open(summary);
        driver.settle();
        // There are six texts, two for each column. Index 4 starts the rightmost column, which
        // holds the one room in Arabic, and index 0 starts the leftmost with no children.
        EXPECT_EQ(texts()[4], "1") << isTablet;
        EXPECT_EQ(texts()[0], "0") << isTablet;
    }
}

TEST_F(GroupSearchDetailsTests, TapAnywhereRequestsChange)
{
    class Owner : public Object, public RZGroupSearchDetailsViewDelegate
    {
    public:
        int taps = 0;

    private:
        void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &) override { ++taps; }
    };
    // No delegate is set yet, so this tap must do nothing. Only the two later ones are counted.
    driver.tap(button("1 room, 2 adults"));
    const auto owner = std::make_shared<Owner>();
    summary->setDelegate(owner);
    driver.tap(button("1 room, 2 adults"));
    // The view starts at y = 100, so this point lies in its top left corner, away from the texts.
    driver.tap(QPointF(5, 110));
    EXPECT_EQ(owner->taps, 2);
}

TEST_F(GroupSearchDetailsTests, BothStylesFitInTheLargestText)
{
    const auto sheet = std::make_shared<UIView>(QRectF(0, 0, 375, 667));
    sheet->setBackgroundColor(Qt::white);
    driver.open(sheet);
    // Each summary is 90 points high and the next starts 110 further down, at 40, 150, 260 and
    // 370, so the four don't overlap.
    double top = 40;
    for (const auto size : {UIContentSizeCategory::Large, UIContentSizeCategory::AccessibilityExtraExtraExtraLarge}) {
        setPreferredContentSizeCategory(size);
        for (const bool compact : {false, true}) {
            const auto shown = std::make_shared<RZGroupSearchDetailsView>();
            shown->setFrame({0, top, 375, 90});
            shown->setCompactMode(compact);
            sheet->addSubview(shown);
            top += 110;
        }
    }
    // The same four views stay on the sheet and have to take up each new language in place.
    for (const char *language : {"en", "de", "ar"}) {
        speak(language);
        driver.settle();
        driver.saveScreenshot(QString("Guest summary, ") + language);
        for (const auto &shown : sheet->subviews()) {
            for (const auto &part : shown->subviews()) {
                if (const auto *label = dynamic_cast<const UILabel *>(part.get()))
                    EXPECT_LE(label->intrinsicContentSize().width() * label->minimumScaleFactor(),
                              label->bounds().width())
                        << language << ' ' << qPrintable(label->text());
            }
        }
    }
}
