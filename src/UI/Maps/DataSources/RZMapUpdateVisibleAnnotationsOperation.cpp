#include "UI/Maps/DataSources/RZMapUpdateVisibleAnnotationsOperation.h"

#include "Platform/Foundation/DispatchQueue.h"

VisibleAnnotationsChange RZMapUpdateVisibleAnnotationsOperation::changeFor(const Input &input)
{
    constexpr double margin = -0.2; // pins just outside the view are ready before they are panned in
    const MapAnnotationSet &shown = input.currentVisibleAnnotations;
    MapAnnotations wanted = annotationsInInsetMapRect(*input.allAnnotations, input.viewport.visibleMapRect, margin);
    if (input.clusterer)
        wanted = input.clusterer->processVisibleAnnotations(wanted, shown, input.viewport);

    VisibleAnnotationsChange change;
    for (const MapAnnotation &annotation : wanted) {
        // The map removes annotations by pointer, so the object it shows must be kept, not an equal one.
        const auto existing = shown.find(annotation);
        change.visible.insert(existing != shown.end() ? *existing : annotation);
        if (existing == shown.end())
            change.added.push_back(annotation);
    }
    for (const MapAnnotation &annotation : shown) {
        if (!change.visible.contains(annotation))
            change.removed.push_back(annotation);
    }
    return change;
}

void RZMapUpdateVisibleAnnotationsOperation::execute()
{
    DispatchQueue::main().async([this, retained = shared_from_this(), change = changeFor(input_)] {
        if (isCancelled())
            return;
        updateBlock_(change);
        finish();
    });
}
