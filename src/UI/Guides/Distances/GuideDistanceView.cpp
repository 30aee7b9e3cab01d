/*
 * Shows an icon and, beside it, the distance from an origin to a place of the guide. The text is
 * worked out again whenever the location manager finishes or the preferred origin changes, and
 * each new text asks for a new layout. The configure methods change just the font and colour of
 * the text, for the different lists the view appears in; the icon keeps the size given in the
 * options.
 */
#include "UI/Guides/Distances/GuideDistanceView.h"

#include "Core/Guides/Lists/GuideOrigin.h"
#include "Core/Guides/Places/GuideDistances.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideLabel.h"

static const QColor slate(87, 102, 119);

GuideDistanceView::GuideDistanceView(const CityGuide &guide, const CLLocationCoordinate2D &itemLocation)
    : GuideDistanceView(guide, itemLocation, Options())
{
}

GuideDistanceView::GuideDistanceView(const CityGuide &guide, const CLLocationCoordinate2D &itemLocation,
                                     const Options &options)
    : cityGuide_(guide), itemLocation_(itemLocation), options_(options),
      personIcon_(
          labelWithCustomFont(resvanaFontWithSize(options.iconSize), IconGlyph::walkingPerson, resvanaYellowColor())),
      distanceLabel_(std::make_shared<GuideLabel>())
{
    addSubviews({personIcon_, distanceLabel_});
    // The default style, which a caller may replace with another configure method afterwards.
    configureForLandmarks();
    locationUpdated();
    // The callbacks use this view directly, so the observations are kept in its members.
    positionChanges_ = NotificationCenter::observe(ResvanaLocationManagerDidFinishNotification,
                                                   [this](const Notification &) { locationUpdated(); });
    originChanges_ = observePreferredOrigin([this] { locationUpdated(); });
}

void GuideDistanceView::locationUpdated()
{
    distanceLabel_->setText(distanceText(cityGuide_, itemLocation_, options_));
    setNeedsLayout();
}

QString GuideDistanceView::distanceText(const CityGuide &guide, const CLLocationCoordinate2D &item,
                                        const Options &options) const
{
    // For navigation the origin is the nearest one, whatever the user prefers; elsewhere the
    // preference counts.
    const GuideOrigin origin = options.forNavigation ? nearestOrigin(guide) : preferredOrigin(guide);
    const bool isFromCentre = origin.kind == GuideOrigin::Kind::CityCentre;
    // Outside navigation, a distance from the city centre gets the short text even if the options
    // don't ask for it.
    return textForDistance(metersBetween(origin.coordinate, item),
                           {.toOwnPosition = origin.kind == GuideOrigin::Kind::OwnPosition,
                            .forNavigation = options.forNavigation,
                            .useShortText = options.useShortText || (isFromCentre && !options.forNavigation)});
}

QSizeF GuideDistanceView::arrange(const FrameLayout &layout) const
{
    constexpr double gap = 8;
    const QSizeF icon = FrameLayout::fittingSize(*personIcon_);
    const double textStart = icon.width() + gap, room = std::max(0.0, layout.width() - textStart);
    const QSizeF text = FrameLayout::fittingSize(*distanceLabel_);
    // Centring applies to the text, not to icon and text together. With a width of 200, an icon of
    // 12 and a text of 60, textStart is 20 and start is 50, so the text runs from 70 to 130. With
    // a width of 90, start would be -5 and becomes 0: the icon stays inside and the text moves off
    // the middle.
    const double textWidth = std::min(text.width(), room), height = std::max(icon.height(), text.height());
    // The text is in the middle, if that leaves room for the icon.
    const double start = options_.centerText ? std::max(0.0, (layout.width() - textWidth) / 2 - textStart) : 0;
    // In a view taller than its content both parts are centred; in a lower one the content's own
    // height counts, so that nothing is placed above the top edge.
    const double middle = std::max(height, bounds().height()) / 2;
    layout.placeCentered(*personIcon_, start, middle);
    layout.place(*distanceLabel_, {start + textStart, middle - text.height() / 2, textWidth, text.height()});
    // Leaves out start, so the reported width is that of the content and doesn't grow with the
    // space around centred text.
    return {textStart + textWidth, height};
}

// Styles

void GuideDistanceView::setTextStyle(const UIFont &font, double size, const QColor &color)
{
    // Takes just the typeface from the given font; the size comes from the second argument.
    distanceLabel_->setFont(fontOfScaledSize(font.fontDescriptor(), size));
    distanceLabel_->setTextColor(color);
    setNeedsLayout();
}

void GuideDistanceView::configureForLandmarks()
{
    setTextStyle(resvanaSans(), 12, Qt::white);
}

void GuideDistanceView::configureForRestaurants()
{
    setTextStyle(resvanaSansSemiBold(), 14, slate);
}

void GuideDistanceView::configureForDistricts()
{
    configureForLandmarks();
}

void GuideDistanceView::configureForAroundMe()
{
    setTextStyle(resvanaSansSemiBold(), 12, slate);
}

void GuideDistanceView::configureForSecrets()
{
    setTextStyle(resvanaSans(), 14, QColor(61, 73, 83));
}

void GuideDistanceView::configureForRouting()
{
    setTextStyle(resvanaSans(), 14, QColor(107, 107, 107));
}
