/*
 * Ties one constant annotation to one card, which lets the carousel find a page's place in its
 * list by the annotation.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Maps/Cards/RZSRHotelCalloutView.h"
#include "UI/Maps/Clustering/RZHotelsMapAnnotation.h"

// One page of the carousel: the card of a pin's property.
class RZHotelsMapAnnotationDetailViewController : public UIViewController
{
public:
    RZHotelsMapAnnotationDetailViewController(MapAnnotation annotation, Weak<RZSRHotelCalloutViewDelegate> delegate);

    const MapAnnotation &annotation() const { return annotation_; }
    double desiredHeight();

    void loadView() override;
    void viewWillAppear(bool animated) override;

private:
    // The cast depends on loadView making the callout itself the root view, not a subview of it.
    RZSRHotelCalloutView &card() { return static_cast<RZSRHotelCalloutView &>(*view()); }

    const MapAnnotation annotation_;
    // Weak because the carousel passes itself here and also holds the page; a strong pointer would
    // form a cycle.
    const Weak<RZSRHotelCalloutViewDelegate> delegate_;
};
