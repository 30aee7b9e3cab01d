/*
 * Fills a catalogue sheet with samples of the rating views, using made-up texts. showRatingViews
 * names a card and then adds the views that belong to it. The answers and the main buttons respond
 * to taps, so their states and animations can be tried out. Their handlers hold plain pointers to
 * the views, because a view that owned itself through its own handler would never be freed.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/Catalogue/Pages.h"

#include "Core/Support/IconGlyph.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/Reviews/Rating/RZRCompletionView.h"
#include "UI/Reviews/Rating/RZRFooterButtonView.h"
#include "UI/Reviews/Rating/RZRRatingOptionView.h"
#include "UI/Reviews/Rows/RZReviewYourStayTableViewCell.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CitySecrets/RZRCitySecretView.h"

namespace {

// Adds a row of four answers that act as a single choice. No state is set until the first tap.
void addAnswers(CatalogueSheet &sheet, RZRRatingOptionViewStyle style)
{
    using enum RZRRatingOptionViewState;
    const std::pair<QChar, const char *> answers[] = {{IconGlyph::sadFace, "Bad"},
                                                      {IconGlyph::neutralFace, "OK"},
                                                      {IconGlyph::happyFace, "Good"},
                                                      {IconGlyph::excitedFace, "Great"}};
    std::vector<std::shared_ptr<UIView>> row;
    std::vector<RZRRatingOptionView *> options;
    for (const auto &[glyph, caption] : answers) {
        const auto option = std::make_shared<RZRRatingOptionView>(glyph, caption, style);
        row.push_back(option);
        options.push_back(option.get());
    }
    // Needs a loop of its own: each handler copies the list of options, so the list has to be
    // complete by then. In the loop above, the first answer would know only itself.
    for (RZRRatingOptionView *option : options) {
        option->onTap([=] {
            // A tap on "Good" selects the third answer and sets the other three to Unselected,
            // whatever was chosen before.
            for (RZRRatingOptionView *each : options)
                each->setOptionState(each == option ? Selected : Unselected, true);
        });
    }
    sheet.addRow(row, 80);
}

std::shared_ptr<UITableViewCell> reviewYourStayCell(bool showsThankYou)
{
    auto cell = std::make_shared<RZReviewYourStayTableViewCell>();
    cell->setGuestName("Camille");
    cell->setHotelName("Harbour House");
    cell->setShowsThankYou(showsThankYou);
    return cell;
}

} // namespace

void showRatingViews(CatalogueSheet &sheet)
{
    sheet.card("Answers");
    for (const auto style :
         {RZRRatingOptionViewStyle::Gray, RZRRatingOptionViewStyle::Blue, RZRRatingOptionViewStyle::Colorful})
        addAnswers(sheet, style);

    sheet.card("Main buttons");
    const std::shared_ptr<RZRFooterButtonView> buttons[] = {std::make_shared<RZRFooterButtonView>("Submit"),
                                                            std::make_shared<RZRWideRectFooterButtonView>("Submit")};
    for (const auto &button : buttons) {
        // Each tap switches between ready and not ready, with animation. The capture replaces the
        // shared pointer of the loop with a plain one.
        button->onTap([button = button.get()] { button->setReady(!button->isReady(), true); });
        sheet.add(button);
    }

    sheet.card("Completion");
    for (const auto &[name, style] :
         {std::pair("Default", RZRCompletionViewStyle::Default), std::pair("Ring", RZRCompletionViewStyle::LargeRing),
          std::pair("Small", RZRCompletionViewStyle::Small)})
        sheet.addNamed(name, std::make_shared<RZRCompletionView>(style));

    sheet.card("Invitation on the property page");
    // The same invitation twice: first as the question, then with the thank-you.
    sheet.add(
        std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{reviewYourStayCell(false), reviewYourStayCell(true)}));

    sheet.card("A local's tip");
    // The travel time is in seconds, as MapKit reports it, so 720 stands for twelve minutes.
    sheet.add(std::make_shared<RZRCitySecretView>(
        RZRCitySecret{.name = "Lookout on the old wall",
                      .tip = "Come just before sunset, when the day visitors have left.",
                      .expectedTravelTime = 720},
        true));
}
