#pragma once

class Canvas;
class QuadBatch;

// Draws what each camera sees, in the cameras' order.
void PaintScene(Canvas& canvas, QuadBatch& batch);
