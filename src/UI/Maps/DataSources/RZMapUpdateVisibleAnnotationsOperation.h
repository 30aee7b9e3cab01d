#pragma once

#include "FoundationExtensions/RZOperation.h"
#include "UI/Maps/Clustering/RZMapClustering.h"

struct VisibleAnnotationsChange
{
    MapAnnotationSet visible;
    MapAnnotations added, removed;
};

// Chooses the annotations to show in the background and reports the change on the main queue, unless it is cancelled.
class RZMapUpdateVisibleAnnotationsOperation : public RZOperation
{
public:
    struct Input
    {
        std::shared_ptr<const MapAnnotationSet> allAnnotations;
        MapAnnotationSet currentVisibleAnnotations;
        MapViewport viewport;
        std::shared_ptr<const RZMapClustering> clusterer; // may be null
    };
    using UpdateBlock = std::function<void(const VisibleAnnotationsChange &)>;

    RZMapUpdateVisibleAnnotationsOperation(Input input, UpdateBlock updateBlock)
        : input_(std::move(input)), updateBlock_(std::move(updateBlock))
    {
    }

    static VisibleAnnotationsChange changeFor(const Input &input);

protected:
    void execute() override;

private:
    const Input input_;
    const UpdateBlock updateBlock_;
};
