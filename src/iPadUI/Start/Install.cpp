/*
 * Adds a catalogue page that shows the destination card with fixed sample texts, once plain and
 * once with a badge.
 */
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPadUI/Start/Places/RZPlaceOfInterestView.h"

static std::shared_ptr<RZPlaceOfInterestView> sampleDestination(const QString &name, const QString &country)
{
    const auto card = std::make_shared<RZPlaceOfInterestView>();
    card->imageView()->setImage(UIImage::named("DestinationsPlaceholder"));
    card->titleLabel()->setText(name);
    card->subtitleLabel()->setText(country);
    card->titleSupplementLabel()->setText("1240");
    card->subtitleSupplementLabel()->setText("properties");
    return card;
}

static void showDestinationCards(CatalogueSheet &sheet)
{
    // The cards get the height they have in the start screen's strip, including the space above
    // the photo into which the badge reaches.
    const double height = RZPlaceOfInterestView::defaultSize.height();
    sheet.card("Destination");
    sheet.add(sampleDestination("Lisbon", "Portugal"), height);
    sheet.card("With a badge");
    const auto card = sampleDestination("San Pedro de Atacama", "Chile");
    // The badge is hidden until this call, which is why the first card has none. The long name
    // also shows how the title shrinks beside its supplement.
    card->setSticky("7", "JUL");
    sheet.add(card, height);
}

void installTabletStart(FeatureRegistry &app)
{
    app.addCataloguePage({"Destination cards", "Photo, name, number of properties", showDestinationCards});
}
