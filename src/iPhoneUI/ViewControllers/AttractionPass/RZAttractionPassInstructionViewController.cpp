/*
 * Lays out one column: a title with two illustrated steps, a grey band, a header, and one row for
 * each venue that passAttractions() returns. Small helpers build the steps, bands and rows. The
 * title, steps and header are made once in viewDidLoad, while the venue rows are filled in by
 * languageDidChange, which can run again to rebuild just those rows.
 */
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassInstructionViewController.h"

#include "Core/AttractionPass/RZPassAttractionInfo.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

namespace {

std::shared_ptr<UIView> step(const char *imageName, TranslationTag text)
{
    const auto image = std::make_shared<UIImageView>(UIImage::named(imageName));
    image->setContentMode(UIViewContentMode::ScaleAspectFit);
    const auto label = centeredLabel(text, resvanaSubtitle(), resvanaGrayColor01());
    return columnOf({image, label}, 20, UIStackViewAlignment::Center);
}

std::shared_ptr<UIView> band(const QColor &color, double height)
{
    const auto view = std::make_shared<UIView>();
    view->setBackgroundColor(color);
    // Only the height is fixed; the width is left to whatever column the band is put into. The
    // same helper therefore serves as the 15-point divider and as the 1-point line under a venue.
    activate({view->height() == height});
    return view;
}

std::shared_ptr<UIView> venueRow(const RZPassAttractionInfo &venue)
{
    const auto icon = std::make_shared<UIImageView>(UIImage::named(venue.iconName));
    icon->setContentMode(UIViewContentMode::ScaleAspectFit);
    activate({icon->width() == 40, icon->height() == 40});
    const auto texts = columnOf({}, 2);
    const std::tuple<QString, UIFont, QColor> lines[] = {
        {venue.name, resvanaTitle(), resvanaGrayColor01()},
        {venue.address, resvanaBody(), resvanaGrayColor()},
        {venue.openingHoursString, resvanaBodyLight(), resvanaGrayColor01()},
        {venue.passNote, resvanaBody(), resvanaGrayColor()},
    };
    for (const auto &[text, font, color] : lines) {
        const auto label = styledLabel(text, font, color, 0);
        // A venue may lack some of the four texts. Its label is still added but hidden, and a
        // stack view gives no room to hidden arranged views, so no blank line is left in the row.
        label->setHidden(text.isEmpty());
        texts->addArrangedSubview(label);
    }
    return withMargins(rowOf({icon, texts}, 15, UIStackViewAlignment::Center), {12, 20, 12, 20});
}

} // namespace

void RZAttractionPassInstructionViewController::viewDidLoad()
{
    const auto title = styledLabel("ios_attractions_pass_how_it_works"_tag, resvanaSubtitle(), resvanaGrayColor01());
    title->setTextAlignment(TextAlignment::Center);
    title->setAccessibilityTraits(TraitHeader);
    const auto instructions =
        withMargins(columnOf({title, step("attractions_picture", "ios_atractions_pass_description_skip"_tag),
                              step("attractions_card", "ios_attractions_pass_description_scan"_tag)},
                             30),
                    {34, 45, 20, 45});

    const auto header = styledLabel("ios_attractions_pass_venue_list_header"_tag, resvanaBody(), resvanaGrayColor());
    header->setAccessibilityTraits(TraitHeader);
    const auto column =
        columnOf({instructions, band(resvanaGrayColor04(), 15), withMargins(columnOf({header}), {12, 20, 4, 20})});
    // The column must exist before languageDidChange runs, because that method empties and fills
    // it without a null check.
    venues_ = columnOf({});
    languageDidChange();
    column->addArrangedSubview(venues_);
    column->addArrangedSubview(std::make_shared<UIView>()); // takes the rest of the screen
    showContent(column, Qt::white, resvanaBrightBlueColor());
}

void RZAttractionPassInstructionViewController::languageDidChange()
{
    // The old rows go first; otherwise a second call would list each venue twice.
    removeArrangedSubviews(*venues_);
    for (const RZPassAttractionInfo &venue : passAttractions()) {
        venues_->addArrangedSubview(venueRow(venue));
        // A line follows each venue, the last one included, so it also closes the list.
        venues_->addArrangedSubview(band(resvanaGrayColor04(), 1));
    }
}
