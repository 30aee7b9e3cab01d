/*
 * Checks table cells and section headers: how their heights follow text, width and margins, and
 * how they report input. Height tests work on a cell alone, with no window or table. Tests of the
 * switch and the text field put the cell in a view that is also its delegate, open that view in a
 * driver and compare the recorded events.
 */
#include "UI/Presentation/Cells/InfoCell.h"
#include "UI/Presentation/Cells/RZConstraintBasedTableViewCell.h"
#include "UI/Presentation/Cells/RZCustomContentTableViewCell.h"
#include "UI/Presentation/Cells/RZMultilineTitleAndSubtitleTableViewCell.h"
#include "UI/Presentation/Cells/RZTableViewHeaderFooterView.h"
#include "UI/Presentation/Cells/RZTitleLabelAndSwitchCell.h"
#include "UI/Presentation/Cells/RZTitleTextFieldTableViewCell.h"
#include "UI/Presentation/Cells/TableHeaderView.h"

#include "Platform/Controls/UILabel.h"
#include "Support/Driver.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <gtest/gtest.h>

// Too long for one line at the widths of about 300 points used below, so heights that ignore
// wrapping fail.
static const QString longText = QStringLiteral("A quiet room on the garden side, with a view of the old town");

namespace {

// A cell with one label that may take as many lines as it needs. The label is pinned to the top
// and bottom of the content view, so its text determines the height of the row.
class TextCell : public RZConstraintBasedTableViewCell
{
public:
    TextCell()
    {
        label->setNumberOfLines(0);
        label->setTranslatesAutoresizingMaskIntoConstraints(false);
        contentView()->addSubview(label);
    }
    const std::shared_ptr<UILabel> label = std::make_shared<UILabel>();

protected:
    LayoutConstraints makeConstraints() override
    {
        // Extends the base class's constraints; returning the label's alone would lose them.
        LayoutConstraints constraints = RZConstraintBasedTableViewCell::makeConstraints();
        constraints.push_back(label->leading() == contentView()->leading() + margins().left);
        constraints.push_back(label->trailing() == contentView()->trailing());
        constraints.push_back(label->top() == contentView()->top());
        constraints.push_back(label->bottom() == contentView()->bottom());
        return constraints;
    }
};

} // namespace

TEST(CellsTests, CellHeightFitsTextAtItsWidth)
{
    const auto cell = std::make_shared<TextCell>();
    cell->setFrame({0, 0, 320, 100});
    // Without text the height is 44, which the longer text below must exceed.
    EXPECT_EQ(cell->rowHeight(), 44);
    cell->label->setText(longText.repeated(4));
    const double wide = cell->rowHeight();
    EXPECT_GT(wide, 44);
    // The left margin leaves 320 - 160 = 160 points for the text, so it takes more lines.
    cell->setMargins({0, 160, 0, 0});
    EXPECT_GT(cell->rowHeight(), wide);
    cell->setFrame({0, 0, 640, 100});
    // Now 640 - 160 = 480 points are left, more than the 320 at first, so the row is lower than it
    // was without a margin.
    EXPECT_LT(cell->rowHeight(), wide);
    EXPECT_EQ(cell->preferredMaxLayoutWidth(), 640);
}

TEST(CellsTests, MultilineCellHeightFitsBothTexts)
{
    const auto cell = std::make_shared<RZMultilineTitleAndSubtitleTableViewCell>();
    cell->titleLabel()->setText("Nearest station");
    cell->subtitleLabel()->setText(longText);
    cell->setMaximumWidth(300);
    // Side margins of 10 are taken from the maximum width: 300 - 2 * 10 = 280.
    EXPECT_EQ(cell->subtitleLabel()->preferredMaxLayoutWidth(), 280);
    const double texts =
        cell->titleLabel()->sizeThatFits({280, 0}).height() + cell->subtitleLabel()->sizeThatFits({280, 0}).height();
    // Both texts at that width, a margin of 8 above and below, and one more point; a difference of
    // up to 1 is allowed for rounding.
    EXPECT_NEAR(cell->wantedHeight(), texts + 2 * 8 + 1, 1);
    const double before = cell->wantedHeight();
    cell->setYMargins(18);
    // The margin grows from 8 to 18 on two sides, which adds 2 * 10 = 20.
    EXPECT_EQ(cell->wantedHeight(), before + 20);
    // Leaves 300 - 2 * 100 = 100 points for the texts, so they wrap into more lines.
    cell->setXMargins(100);
    EXPECT_GT(cell->wantedHeight(), before + 20);
}

TEST(CellsTests, SwitchCellUsesTitleAsLabelAndNotifiesDelegate)
{
    class Card : public UIView, public RZTitleLabelAndSwitchCellDelegate
    {
    public:
        void titleLabelAndSwitchCellDidChangeSwitchValue(RZTitleLabelAndSwitchCell &, bool isOn) override
        {
            events.push_back(isOn);
        }
        std::vector<bool> events;
    };
    const auto card = std::make_shared<Card>();
    card->setFrame({0, 0, 375, 667});
    const auto cell = std::make_shared<RZTitleLabelAndSwitchCell>();
    cell->setFrame({0, 100, 320, RZTitleLabelAndSwitchCell::preferredHeight});
    cell->titleLabel()->setText("Save this card");
    card->addSubview(cell);
    Driver driver;
    driver.open(card);
    driver.tap(ViewQuery(QAccessible::CheckBox, "Save this card")); // no delegate yet
    cell->setDelegate(card);
    driver.tap(ViewQuery(QAccessible::CheckBox, "Save this card"));
    // The first tap turned the switch on with nobody to tell, so the one event is the second tap
    // turning it off.
    EXPECT_EQ(card->events, std::vector{false});
    EXPECT_NEAR(cell->switchView()->frame().right(), 320 - 15, 0.5);
}

TEST(CellsTests, OneViewFillsItsRow)
{
    const auto cell = std::make_shared<RZCustomContentTableViewCell<UILabel>>();
    cell->setFrame({0, 0, 320, 80});
    cell->layoutIfNeeded();
    EXPECT_EQ(cell->customContentView()->frame(), cell->contentView()->bounds());
}

TEST(CellsTests, InfoCellLabelFollowsHighlight)
{
    const auto cell = std::make_shared<InfoCell>();
    // Points into the cell, which owns the label and has to outlive this pointer.
    const auto *label = dynamic_cast<UILabel *>(cell->viewWithTag(InfoCell::labelTag));
    const QColor usual = label->textColor();
    cell->setHighlighted(true);
    EXPECT_EQ(label->textColor(), QColor(Qt::white));
    cell->setHighlighted(false);
    EXPECT_EQ(label->textColor(), usual);
}

TEST(CellsTests, TextFieldCellReportsTextAndClearsOnReuse)
{
    // Records each callback in one list, so the test can compare their order as well as their
    // texts.
    class Form : public UIView, public RZTextFieldTableViewCellDelegate
    {
    public:
        void textFieldTableViewCellTextWillChange(RZTextFieldTableViewCell &, const QString &text) override
        {
            events << text;
        }
        void textFieldTableViewCellDidBeginEditing(RZTextFieldTableViewCell &) override { events << "begins"; }
        void textFieldTableViewCellDidEndEditing(RZTextFieldTableViewCell &) override { events << "ends"; }
        void textFieldTableViewCellWillEndEditingWithText(RZTextFieldTableViewCell &, const QString &text) override
        {
            events << "return with " + text;
        }
        QStringList events;
    };
    const auto form = std::make_shared<Form>();
    form->setFrame({0, 0, 375, 667});
    const auto cell = std::make_shared<RZTitleTextFieldTableViewCell>();
    cell->setFrame({0, 100, 320, 44});
    cell->titleLabel()->setText("Server");
    cell->setDelegate(form);
    form->addSubview(cell);
    Driver driver;
    driver.open(form);
    driver.find(field("Server")).type("x");
    driver.press(Qt::Key_Backspace);
    driver.press(Qt::Key_Return);
    cell->textField()->resignFirstResponder();
    // Typing "x" and deleting it report the text after each change, "x" and then "". Return
    // reports the text that is left, here empty, and giving up focus adds "ends".
    EXPECT_EQ(form->events, QStringList({"begins", "x", "", "return with ", "ends"}));

    cell->textField()->setText("left over");
    // A reused cell must not show the text typed for its previous row.
    cell->prepareForReuse();
    EXPECT_EQ(cell->textField()->text(), QString());
}

TEST(CellsTests, HeaderHeightFitsItsTexts)
{
    const auto header = std::make_shared<RZTableViewHeaderFooterView>("section");
    // A header without text takes no space.
    EXPECT_EQ(header->sizeThatFits({320, 0}).height(), 0);
    header->textLabel()->setText(longText);
    // The text gets 320 - 2 * 16 = 288 points of the header's width.
    const double lines = header->textLabel()->sizeThatFits({288, 0}).height();
    // More than one and a half line heights means that the text has wrapped, so the next check
    // covers several lines.
    EXPECT_GT(lines, 1.5 * resvanaBodyLight().lineHeight());
    // Rounded up to whole points, so that the last line is not cut off.
    EXPECT_EQ(header->sizeThatFits({320, 0}).height(), std::ceil(lines));
    header->prepareForReuse();
    EXPECT_EQ(header->textLabel()->text(), QString());

    // These heights come from a title and a width alone, with no header view made; the long title
    // needs 57 - 42 = 15 points more.
    EXPECT_EQ(TableHeaderView::heightOfSectionWithTitle("More results", 320), 42);
    EXPECT_EQ(TableHeaderView::heightOfSectionWithTitle(longText, 320), 57);
}
