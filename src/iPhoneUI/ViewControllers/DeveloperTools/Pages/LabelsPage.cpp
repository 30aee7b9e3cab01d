/*
 * Collects the design system's ways to show text and small marks. The first card runs through
 * label styles, the second pairs names with tags, scores and icons, and the last ones show longer
 * texts and a loading placeholder. The views are set up with fixed sample content and handed to
 * the sheet; after that, only the button for the expanding text changes anything from here.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UIImageView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Icons/IconDescriptionView.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/RZRatingIconView.h"
#include "UI/DesignSystem/Labels/CopyLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RUILabel.h"
#include "UI/DesignSystem/Labels/RZExpandingTextWithTitleView.h"
#include "UI/DesignSystem/Labels/RZGradientLabelViewWithArrow.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/RZPaddedRoundedLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZAnimatedGradientView.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

static void addLabelStyles(CatalogueSheet &sheet)
{
    sheet.card("Styles");
    // These styles go to the constructor of a label class of their own, while the ones below are
    // functions applied to a plain UILabel.
    for (const auto style : {RUILabelStyleBodyEmphasis, RUILabelStyleBody, RUILabelStyleBodySmall})
        sheet.add(std::make_shared<RUILabel>(style));
    sheet.add(std::make_shared<RZSeparatorView>());
    // A table of names and function pointers, so a further style needs just one more entry. Each
    // function must take a UILabel by reference and return nothing.
    const std::pair<const char *, void (*)(UILabel &)> styles[] = {
        {"Navy title", styleNavyTitle},
        {"Navy subtitle", styleNavySubtitle},
        {"Navy body", styleNavyBody},
        {"Bright blue body", styleBrightBlueBodyMedium},
    };
    for (const auto &[name, style] : styles) {
        const auto label = std::make_shared<UILabel>();
        label->setText(name);
        // The style is applied to a finished label, so it can set whatever it likes without the
        // loop knowing which properties that touches.
        style(*label);
        sheet.add(label);
    }
}

static void addTags(CatalogueSheet &sheet)
{
    const auto score = std::make_shared<RZPaddedRoundedLabel>();
    score->setText("8.9");
    score->setRelativePadding({0.2, 0.3});
    score->setBackgroundColor(resvanaNavyBlueColor());
    const auto deal = std::make_shared<RZInsetLabel>();
    deal->setText("Save 20%");
    deal->setFont(resvanaBodyBold());
    deal->setTextColor(Qt::white);
    // In the order top, left, bottom, right: 4 points above and below the text, 8 at its sides.
    deal->setTextInsets({4, 8, 4, 8});
    deal->setBackgroundColor(resvanaRedColor());

    sheet.card("Tags");
    sheet.addNamed("Guests' score", score);
    sheet.addNamed("Late deal", deal);
    const auto rating = std::make_shared<RZRatingIconView>(3.5, 18);
    rating->setPreferred(true);
    sheet.addNamed("Class", rating);
    sheet.addNamed("Wi-Fi", labelWithCustomFont(resvanaFontWithSize(24), "ricon-wifi", resvanaGreenColor()));

    const auto incentive = std::make_shared<RZGradientLabelViewWithArrow>();
    incentive->titleLabel()->setText("Reserve now, pay at the property");
    sheet.add(incentive);
    sheet.note("");
}

static void addLongerTexts(CatalogueSheet &sheet)
{
    const auto address = std::make_shared<CopyLabel>();
    address->setText("12 Harbour Street, Valletta");
    address->setFont(resvanaSubtitle());
    // The icon and the text are parts of one view and are reached through its accessors. The
    // alignment concerns the pair, the font just the text.
    const auto note = std::make_shared<IconDescriptionView>();
    note->setAlignment(IconDescriptionAlignment::Leading);
    note->descriptionLabel()->setText("Last reserved 5 minutes ago");
    note->descriptionLabel()->setFont(resvanaBody());
    note->iconView()->setImage(iconImage("ricon-p2gtick", 20, resvanaGreenColor()));
    const auto description = std::make_shared<RZExpandingTextWithTitleView>();
    description->titleLabel()->setText("About this place");
    // The literals join into one paragraph, so the space at the end of a line is needed to keep
    // words apart. The text is long so that collapsing has something to hide.
    description->infoLabel()->setText(
        "A house from 1780 above the old harbour, with a garden where breakfast is served until noon. The rooms look "
        "over the water or into the quiet courtyard. The ferry to the islands leaves around the corner, and the market "
        "square with its cafés is three minutes away on foot. Guests come back for the roof.");
    description->setXMargins(0);
    // Starts collapsed, so the first press of the button below expands it.
    description->setExpanded(false);

    sheet.card("Texts");
    sheet.note("Tap the address to copy it.");
    sheet.add(address);
    sheet.add(note, 32);
    sheet.add(description);
    sheet.addButton("Expand or collapse",
                    [description = description.get()] { description->setExpanded(!description->expanded()); });
    sheet.card("Placeholder while loading");
    sheet.add(std::make_shared<RZAnimatedGradientView>(resvanaGrayColor04(), resvanaGrayColor05()), 60);
}

void showLabels(CatalogueSheet &sheet)
{
    addLabelStyles(sheet);
    addTags(sheet);
    addLongerTexts(sheet);
}
