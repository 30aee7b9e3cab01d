/*
 * Builds a scrolling page whose content comes from a function given by the caller. Loading the
 * view sets up the scroll view and an empty column, then runs that function, which calls back into
 * card(), note() and the add methods. They share card_, the card being filled, so a card has to be
 * started before anything is added.
 */
#include "UI/Catalogue/CatalogueSheet.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "UI/ViewUtilities/LayerEffects.h"

// The function is only stored here, because the column it fills doesn't exist until the view has
// loaded.
CatalogueSheet::CatalogueSheet(const QString &title, Fill fill) : fill_(std::move(fill))
{
    setTitle(title);
}

void CatalogueSheet::viewDidLoad()
{
    view()->setBackgroundColor(resvanaGrayColor05());
    scroll_ = std::make_shared<UIScrollView>(view()->bounds());
    scroll_->setAutoresizingMask(FlexibleSize);
    scroll_->setAlwaysBounceVertical(true);
    scroll_->setKeyboardDismissMode(UIKeyboardDismissMode::OnDrag);
    view()->addSubview(scroll_);

    cards_ = columnOf({}, 16);
    cards_->setLayoutMargins({16, 16, 16, 16});
    cards_->setLayoutMarginsRelativeArrangement(true);
    addConstrainedSubviews(*scroll_, {cards_});
    constexpr double widest = 600; // a readable line length
    // The width equal to the view's is just below required, so the cap of 600 wins where they
    // conflict. A view 390 wide gets a column of 390, and one 1024 wide gets a centred column of
    // 600. Pinning the top and bottom lets the cards determine the scrollable height.
    activate({
        cards_->centerX() == scroll_->centerX(),
        cards_->leading() >= scroll_->leading(),
        cards_->top() == scroll_->top(),
        cards_->bottom() == scroll_->bottom(),
        cards_->width() <= widest,
        (cards_->width() == view()->width()).withPriority(UILayoutPriorityRequired - 1),
    });
    // Runs only after the column is in place, since card() appends to it.
    fill_(*this);
    // Kept in a member so that the subscription outlasts this method.
    keyboardInset_ = insetForKeyboard(*scroll_);
}

// Only card_ moves on to the new card; the previous one stays in the column. Without a title the
// card has no margins, so its views reach the edges.
void CatalogueSheet::card()
{
    card_ = columnOf({});
    card_->setLayoutMarginsRelativeArrangement(true);
    card_->setLayoutMargins({});
    showAsCard(*card_);
    cards_->addArrangedSubview(card_);
}

void CatalogueSheet::card(const QString &title)
{
    card();
    card_->setSpacing(12);
    card_->setLayoutMargins({16, 16, 16, 16});
    const auto heading = label(title, resvanaBoldParagraph(), resvanaNavyBlueColor());
    heading->setAccessibilityTraits(TraitHeader);
    add(heading);
}

void CatalogueSheet::note(const QString &text)
{
    add(label(text, resvanaBody(), resvanaGrayColor()));
}

// card_ is null until the first call to card(), so that call has to come first.
void CatalogueSheet::add(const std::shared_ptr<UIView> &view)
{
    card_->addArrangedSubview(view);
}

void CatalogueSheet::add(const std::shared_ptr<UIView> &view, double height)
{
    add(view);
    activate({view->height() == height});
}

void CatalogueSheet::addRow(std::vector<std::shared_ptr<UIView>> views, double height)
{
    // The height applies to the whole row and the views share its width. Three views in a row 324
    // wide lose 24 to the gaps and get 100 each.
    const auto row = rowOf(std::move(views), 12);
    row->setDistribution(UIStackViewDistribution::FillEqually);
    add(row, height);
}

void CatalogueSheet::addNamed(const QString &name, const std::shared_ptr<UIView> &view)
{
    const auto title = label(name, resvanaSubtitle(), resvanaGrayColor01());
    // The lowest hugging priority makes the name take up the spare width, which pushes the view to
    // the far end at its natural size.
    title->setContentHuggingPriority(1, UILayoutConstraintAxis::Horizontal);
    // The name is given to the view instead, so a screen reader reads it once, together with the
    // component it describes.
    title->setIsAccessibilityElement(false);
    view->setAccessibilityLabel(name);
    add(rowOf({title, view}, 12, UIStackViewAlignment::Center));
}

void CatalogueSheet::addButton(const QString &title, std::function<void()> action)
{
    const auto button = std::make_shared<UIButton>(UIButtonType::System);
    button->setTitle(title);
    button->onTap(std::move(action));
    add(button);
}

std::shared_ptr<UILabel> CatalogueSheet::label(const QString &text, const UIFont &font, const QColor &color)
{
    return styledLabel(text, font, color, 0);
}
