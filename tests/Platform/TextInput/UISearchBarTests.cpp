/*
 * Drives a search bar through taps on the screen and on named keys, then compares what its
 * delegate heard. Searcher writes text changes, searches and scope choices into one list, so a
 * test checks their order along with their content. It also acts on the bar, showing the cancel
 * button when editing begins and ending editing on cancel. The fixture joins bar and delegate
 * before the test body runs.
 */
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/TextInput/TextInputFixture.h"
#include "Platform/TextInput/UISearchBar.h"

namespace {

class Searcher : public Object, public UISearchBarDelegate
{
public:
    // std::exchange makes a refusal last for one question: after allowsBeginning = false the next
    // attempt is turned down and later ones are allowed again.
    bool searchBarShouldBeginEditing(UISearchBar &) override { return std::exchange(allowsBeginning, true); }
    void searchBarTextDidBeginEditing(UISearchBar &bar) override { bar.setShowsCancelButton(true, true); }
    void searchBarTextDidChange(UISearchBar &, const QString &text) override { notes << text; }
    void searchBarSearchButtonClicked(UISearchBar &bar) override { notes << "search " + bar.text(); }
    void searchBarCancelButtonClicked(UISearchBar &bar) override { bar.resignFirstResponder(); }
    void searchBarSelectedScopeButtonIndexDidChange(UISearchBar &, int index) override
    {
        notes << QString::number(index);
    }

    QStringList notes;
    bool allowsBeginning = true;
};

class UISearchBarTests : public TextInputFixture
{
protected:
    UISearchBarTests()
    {
        bar->setDelegate(searcher);
        bar->setPlaceholder("Where to?");
    }

    std::shared_ptr<Searcher> searcher = std::make_shared<Searcher>();
    std::shared_ptr<UISearchBar> bar = add<UISearchBar>({0, 20, 375, 44});
};

} // namespace

TEST_F(UISearchBarTests, SearchesAndCancels)
{
    tap({180, 42});
    EXPECT_TRUE(bar->isFirstResponder());
    tapKeys({"R", "o", "Search", "Cancel"});
    EXPECT_EQ(searcher->notes, QStringList({"R", "Ro", "search Ro"}));
    EXPECT_FALSE(bar->isFirstResponder());
}

TEST_F(UISearchBarTests, ClearingIdleBarSendsTextChangeBeforeShouldBeginEditing)
{
    bar->setText("Rome");
    searcher->allowsBeginning = false;
    tapKeys({"Clear text"});
    // This is a list holding one empty string, not an empty list: the text change is reported
    // although editing is then refused.
    EXPECT_EQ(searcher->notes, QStringList(""));
    EXPECT_FALSE(bar->isFirstResponder());
}

TEST_F(UISearchBarTests, SelectsScopeInScopeBar)
{
    bar->setScopeButtonTitles({"Nearby", "Recent", "Popular"});
    bar->setShowsScopeBar(true);
    bar->sizeToFit();
    EXPECT_EQ(bar->bounds().height(), 88);
    EXPECT_EQ(bar->selectedScopeButtonIndex(), 0);
    window->layoutIfNeeded();
    tap({300, 85});
    // New titles arrive without a layout pass, and the tap that follows must still find the first
    // segment.
    bar->setScopeButtonTitles({"Nearby (10)", "Recent", "Popular"});
    tap({40, 85});
    EXPECT_EQ(searcher->notes, (QStringList{"2", "0"})) << "before the next layout";
    tap({300, 85});
    bar->setScopeButtonTitles({"Nearby", "Popular"});
    // Index 2 was selected, but two titles end at index 1, so the selection falls back to the last
    // one.
    EXPECT_EQ(bar->selectedScopeButtonIndex(), 1);
}
